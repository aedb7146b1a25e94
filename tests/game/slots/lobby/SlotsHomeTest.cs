using Zorvanta.Engine.Resources;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Slots;

/// <summary>The lobby of the slot venues: there and back, and the free coins.</summary>
public sealed class SlotsHomeTest
{
    [Fact]
    public void WhatTheServerNeverAnswersEndsWithASentence()
    {
        using var game = new TestGame(new GameSettings { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
        game.WaitFor("Gallery");
        game.Get<Gallery>().Show("Slots, chests", game.Root.Injector);
        game.WaitToRead(Trans.Slots.OPEN_CHEST);
        game.Run(1);
        game.Click(game.Scene.GetInTree<SlotsChestsView>().Single().Chests[0]);
        game.WaitToRead(Trans.Slots.no_answer);
        game.RunUntil(() => !game.Reads(Trans.Slots.OPEN_CHEST), "end of the panel");

        game.Click(SlotsThemes.All[0].Title);
        game.WaitFor("SlotsMine");
        game.WaitFor("SlotsHome");
        Assert.True(game.Reads(Trans.Slots.no_answer));
    }
}
