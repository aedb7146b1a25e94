using Zorvanta.Game.Players;

namespace Zorvanta.Game.Tests.Match;

sealed class CountingPlayer : GamePlayer;
