using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Somebody at the table has said something: it is heard, and a house player may answer.</summary>
public sealed class HearPlayerCommand(
    PlayerManager playerManager, PhraseAnswerMachine answers, MatchTalk chat, IFXManager fxManager, MyTimer timer,
    Random random) : Command
{
    /// <summary>Milliseconds that a person takes to find words, and how much longer it may take him.</summary>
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
