namespace Mobbi.RescueAdventure.Tests;

public sealed class FireTruckTests
{
    readonly Play play;

    public FireTruckTests()
    {
        RescueAdventureSet.Register();
        play = Play.Open(PlaySet.WayTo("RescueAdventure/FireTruck"));
        play.RunUntil(static () => Game is { IsTruckLoaded: true }, 15);
    }

    static FireTruckSceneController? Game => FireTruckSceneController.Instance;

    [Fact]
    public void The_police_keep_a_fast_engine_company_until_the_hose_has_soaked_them()
    {
        var bike = Game!.policeBike;
        play.RunUntil(() =>
        {
            if (Time.Frame % 60 == 0) play.Tap("Fire truck");
            return bike.State == PoliceBike.PoliceBikeState.Driving;
        }, 40);
        int finger = play.Press("Durrin");
        play.RunUntil(() => bike.State == PoliceBike.PoliceBikeState.Leaving, 3).Run(1);
        play.Release(finger);

        Assert.True(bike.Transform.Position.X < bike.arrivePosition.Position.X);
    }
}
