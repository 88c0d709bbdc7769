namespace Mobbi.SpaceExplorers.Tests;

public sealed class JunkTests
{
    [Fact]
    public void A_pug_stays_at_the_window_and_the_other_one_goes_out()
    {
        SpaceExplorersSet.Register();
        Play.Open("SpaceExplorers/Junk").Run(.5f);
        var (game, crew) = (SJ_Controller.Instance, SharedShuttleCargo.Instance);
        crew.ClearPilots();
        crew.AddPilotType(PilotType.Female);
        crew.AddPilotType(PilotType.Pug);
        game.HandleTransitionAway();
        game.HandleTransitionIn();
        Assert.True(game.shuttle.pugPilot.Object.IsActive);
        Assert.True(game.femaleAstronaut.Object.IsActive);
        Assert.False(game.maleAstronaut.Object.IsActive);
    }
}
