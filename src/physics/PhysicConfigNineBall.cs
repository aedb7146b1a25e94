/*
 * Keeps every value that PhysicConfig sets, where PhysicConfigCarambole lowers one.
 */
namespace Zorvanta.Physics;

public sealed class PhysicConfigNineBall : PhysicConfig;
