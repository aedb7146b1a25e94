namespace Zorvanta.Rules;

/// <summary>What a finished shot means for the match: one of the classes that begin with "Turn".</summary>
public interface ITurnRulesResult;
