using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Runs when a player at the table has sent a message. Plays a sound, and lets a house player answer.</summary>
public sealed class HearPlayerCommand(
    PlayerManager playerManager, PhraseAnswerMachine answers, MatchTalk chat, IFXManager fxManager, MyTimer timer,
    Random random) : Command
{
    /// <summary>The shortest time before an answer, and the range of the random time added to it, in milliseconds.</summary>
    const int ShortestThought = 5000, ThoughtRange = 4000;

    public override void Execute()
    {
        var message = (ChatMessage)Data!;
        if (message.Seat is not { } sender) return;
        if (!sender.IsHuman()) fxManager.Play(Ui.FXConst.PHRASE, 1);
        if (sender.IsNpc() || playerManager.Players.FirstOrDefault(player => player.IsNpc()) is not { } npc) return;
        if (answers.Answer(message.RawMessage) is not { } answer) return;
        timer.SetTimeout(() => chat.Receive(npc, answer), ShortestThought + random.Next(ThoughtRange));
    }
}
