using CharacterId = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures.Tests;

public sealed class ToucanTests : WorldTripFixture
{
    [Fact]
    public void The_toucan_returns_to_its_branch_after_a_single_tap()
    {
        LandOnTheIsland();
        var toucan = game.characters.OfType<Toucan>().Single();
        var perch = toucan.Transform.Position;
        play.Tap(toucan.Object.Name);
        play.Wait(2);
        Assert.True(toucan.Transform.Position.Y > perch.Y + .5f);

        play.Wait(9);
        Assert.Equal(Toucan.BirdState.Perched, toucan.State);
        Assert.Equal(perch, toucan.Transform.Position);
    }

    [Fact]
    public void The_toucan_waits_until_its_branch_is_free()
    {
        LandOnTheIsland();
        var toucan = game.characters.OfType<Toucan>().Single();
        var monkey = FindCharacter(CharacterId.Monkey);
        for (int tap = 0; tap < toucan.maxCount; tap++) play.Tap(toucan.Object.Name).Wait(1.5f);
        monkey.SnapToPeg(game.island.pegTree);

        play.Wait(12);
        Assert.Equal(Toucan.BirdState.Waiting, toucan.State);

        monkey.LeaveSeat();
        play.Wait(4);
        Assert.Equal(Toucan.BirdState.Perched, toucan.State);
    }
}
