namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the van that drives along the beach.</summary>
public sealed class SurferVanTests : SandcastleFixture
{
    [Fact]
    public void A_van_that_is_flicked_out_of_the_picture_is_deactivated()
    {
        var van = play.Find<SurferVan>("Surfer van");
        van.DoVanLoop();
        play.Wait(5);
        var finger = play.Touch(van.Transform.Position.Add(y: 1.7f));

        finger.MoveTo(new Vector3(4, 1.7f, 3.2f)).Wait(.1f).MoveTo(new Vector3(-1, 1.7f, 3.2f), seconds: .25f).Lift();

        play.WaitUntil(() => !van.Object.IsActive);
    }

    [Fact]
    public void A_van_that_stops_less_than_a_millimetre_before_its_destination_has_arrived()
    {
        var van = play.Find<SurferVan>("Surfer van");
        van.Object.IsActive = true;
        // From this position, the van is half a millimetre before its destination in the last frame but one.
        van.Transform.Position = van.Transform.Position with { X = -7.8300633f };

        van.Depart();

        play.WaitUntil(() => !van.Object.IsActive);
    }
}
