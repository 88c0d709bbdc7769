namespace Mobbi.RescueAdventure.Tests;

public sealed class FireTests
{
    static readonly Vector3 leftEdge = new(-4.8f, .3f, -.35f);

    readonly PlaySession play;
    readonly FireDog dog;

    public FireTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RescueAdventure/Fire")).Wait(1);
        dog = Scenes.FindFirst<FireDog>()!;
    }

    bool IsOnScreen => dog.Transform.Position.X > Animal.ScreenLeftPosition(dog.Transform).X;

    [Fact]
    public void A_dog_at_the_edge_that_is_tapped_twice_lifts_its_leg_on_the_screen()
    {
        play.Drag("dalmatian", leftEdge);

        play.Tap("dalmatian").Wait(.1f).Tap("dalmatian");

        play.WaitUntil(() => dog.animator.IsInState("Pee"));
        Assert.True(IsOnScreen);
    }

    [Fact]
    public void A_dog_that_runs_away_from_water_returns_to_the_screen()
    {
        dog.RunAway(FireGameController.Instance!.fireman1.Transform);

        play.WaitUntil(() => !IsOnScreen).WaitUntil(() => dog.IsSitting);
        Assert.True(IsOnScreen);
    }
}
