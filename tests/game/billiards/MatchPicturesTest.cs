using Zorvanta.Contract;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Ui;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>
/// Checks the screen at the main moments of a match, in every language. Saves a picture of each in the folder "gallery" beside
/// the tests.
/// </summary>
public sealed class MatchPicturesTest
{
    [Theory]
    [InlineData("English", 1024, 768)]
    [InlineData("English", 1920, 1080)]
    [InlineData("Spanish", 1024, 768)]
    [InlineData("French", 1024, 768)]
    [InlineData("Portuguese", 1024, 768)]
    public void TheScreenHasNoFaultsAtAnyMomentOfAMatch(string language, int width, int height) =>
        Parallel.ForEach(
            [GameZone.Carambole, GameZone.EightBall, GameZone.NineBall], zone => Play(zone, language, width, height));

    static void Play(string zone, string language, int width, int height)
    {
        using var player = new MousePlayer(zone, language: language, width: width, height: height);
        player.WaitForMyTurn();
        player.Host.MoveTo(250, 60);
        Check("opening");

        player.Host.Click(player.Find("Ui-Spin"));
        player.Host.Run(0.5);
        Check("spin");
        player.Host.MoveTo(0, -300);
        player.Host.Press();
        player.Host.Release();
        player.Host.Run(0.5);

        if (player.Board.IsBreakShot)
        {
            player.Host.MoveTo(player.Find("Hand"));
            player.Host.Press();
            player.Host.MoveTo(player.Host.Stage.Input.Pointer.X - 60, player.Host.Stage.Input.Pointer.Y + 80);
            player.Host.Run(0.3);
            Check("ball in hand");
            player.Host.Release();
            player.Host.Run(0.7);
        }

        if (zone == GameZone.Carambole)
        {
            player.Score(TurnAnalizerCarambole.POINTS_3_CUSHION_LONG);
            player.Host.Run(0.5);
            Check("points");
        }

        player.Shoot(new Vec2(1, 0.02), 0.9f);
        player.Host.Run(0.8);
        Check("shot");

        player.Get<MatchFinisher>().FinalizeWithDraw();
        player.Host.Run(1.5);
        Check("summary");

        void Check(string moment)
        {
            player.Host.SavePng(
                Path.Combine(AppContext.BaseDirectory, "gallery", $"Match {zone}, {moment} {language} {width}.png"));
            string[] faults = [.. Faults.Of(player.Host.Stage), .. player.Host.Warnings];
            Assert.True(faults.Length == 0, $"{zone}, {moment}:\n{string.Join('\n', faults)}");
        }
    }
}
