namespace Mobbi.RescueAdventure.Tests;

public sealed class CatRescueTests
{
    readonly PlaySession play;

    public CatRescueTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RescueAdventure/CatRescue"));
        play.WaitUntil(static () => Game is { AllBases.Count: > 0, cat.IsMoving: false }, timeout: 30);
    }

    static CatRescueGameController? Game => CatRescueGameController.Instance;

    [Fact]
    public void Each_staircase_is_followed_by_the_next_and_some_bases_already_have_bricks()
    {
        const int RoundCount = 9;
        bool hadBaseWithBricks = false;
        while (Game!.RoundNo < RoundCount)
        {
            Assert.Equal(CatRescueGameController.GetBasesCountPerRound(Game.RoundNo), Game.AllBases.Count);
            hadBaseWithBricks |= Game.AllBases.Exists(static pillar => pillar.Tier > 0);

            BuildStaircase();
            WaitForNextRound();
        }

        Assert.True(hadBaseWithBricks);
    }

    [Fact]
    public void The_kid_keeps_encouraging_the_cat_if_the_player_leaves_and_returns_while_the_kid_walks_to_its_place()
    {
        var kid = Game!.kid;
        play.WaitUntil(() => kid.CurrentWalkSpeed > 0);
        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();
        // The kid also worries when the dog comes to greet the player.
        play.WaitUntil(static () => Game.dog.IsThreat).WaitUntil(static () => !Game.dog.IsThreat);
        kid.ObjectOfInterest = null;

        play.WaitUntil(() => kid.ObjectOfInterest == Game.cat.HeadTransform);
    }

    [Fact]
    public void A_kid_dragged_past_the_tree_walks_home_in_front_of_the_tree_and_the_staircase()
    {
        const float Clearance = .8f;
        var kid = Game!.kid;
        var tree = Game.growingTree.Transform.Position;
        var pillar = Game.AllBases[0].Transform.Position;
        play.WaitUntil(() => kid.IsIdle() && kid.CurrentWalkSpeed == 0);

        play.Drag(kid.Name, to: tree.Add(x: 1.5f, y: .5f));

        play.WaitUntil(() =>
        {
            Assert.True(Vector3.Distance(kid.Transform.Position, tree) > Clearance);
            Assert.True(Vector3.Distance(kid.Transform.Position, pillar) > Clearance);
            return kid.Transform.Position.X < pillar.X - Clearance;
        });
    }

    [Fact]
    public void The_dog_is_gone_when_the_player_returns_after_leaving_during_a_hug()
    {
        BuildStaircase();
        play.WaitUntil(static () => !Game!.cat.IsTrapped);
        Game!.HandleTransitionAway();
        play.WaitUntil(static () => Game.dog.IsThreat);

        Game.HandleTransitionIn();

        Assert.False(Game.dog.IsThreat);
    }

    /// <summary>Builds the staircase to the cat, by tapping the brick pillar in the menu that fits each step.</summary>
    void BuildStaircase()
    {
        while (Game!.NextBase is { } nextBase)
        {
            Scenes.FindAll<RescuePillarDragOutElement>()
                .First(element => element.IsAvailable && element.StackedBricksPillar.IsCorrectFor(nextBase))
                .OnTap();
            play.Wait(.8f);
        }
    }

    /// <summary>Waits until the cat has been rescued and a new staircase can be built.</summary>
    void WaitForNextRound()
    {
        int round = Game!.RoundNo;
        play.WaitUntil(static () => !Game.cat.IsTrapped, timeout: 40);
        play.WaitUntil(() => Game.RoundNo > round && !Game.IsRoundComplete, timeout: 40);
    }
}
