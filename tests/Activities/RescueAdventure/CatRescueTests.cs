namespace Mobbi.RescueAdventure.Tests;

public sealed class CatRescueTests
{
    readonly PlaySession play;

    public CatRescueTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("RescueAdventure/CatRescue"));
        play.WaitUntil(static () => Game is { AllBases.Count: > 0, cat.IsMoving: false }, atMost: 30);
    }

    static CatRescueGameController? Game => CatRescueGameController.Instance;

    [Fact]
    public void Each_staircase_is_followed_by_the_next_and_some_bases_already_have_bricks()
    {
        bool hadOwnBricks = false;
        while (Game!.RoundNo < 9)
        {
            int round = Game.RoundNo;
            Assert.Equal(CatRescueGameController.GetBasesCountPerRound(round), Game.AllBases.Count);
            hadOwnBricks |= Game.AllBases.Exists(static pillar => pillar.Tier > 0);
            while (Game.ActiveBases.Count > 0)
            {
                var next = Game.ActiveBases[0];
                Scenes.FindAll<RescuePillarDragOutElement>()
                    .First(element => element.IsAvailable && element.StackedBricksPillar.Tier + next.Tier == next.TargetTier).OnTap();
                play.Wait(.8f);
            }
            play.WaitUntil(static () => !Game.cat.IsTrapped, atMost: 40);
            play.WaitUntil(() => Game.RoundNo > round && Game.ActiveBases.Count > 0, atMost: 40);
        }
        Assert.True(hadOwnBricks);
    }
}
