namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the surfer van, which drives along the beach beside the sandcastle.</summary>
public sealed class SurferVanTests : SandcastleFixture
{
    readonly SurferVan van;

    public SurferVanTests() => van = play.Find<SurferVan>("Surfer van");

    [Fact]
    public void A_van_that_is_flicked_out_of_the_picture_is_deactivated()
    {
        // The finger stays at the same height above the road.
        var roof = new Vector3(0, 1.7f, van.vanArrivePoint.Position.Z);
        van.DoVanLoop();
        play.Wait(5);
        var finger = play.Touch(van.Transform.Position.Add(y: roof.Y));
        finger.MoveTo(roof with { X = 4 }).Wait(.1f);

        finger.MoveTo(roof with { X = -1 }, seconds: .25f).Lift();

        play.WaitUntil(() => !van.Object.IsActive);
    }

    [Fact]
    public void A_van_that_stops_less_than_a_millimetre_before_its_destination_has_arrived()
    {
        // Distance that leaves the van half a millimetre short of its destination in the second to last frame.
        const float Distance = 3.1699367f;
        van.Object.IsActive = true;
        van.Transform.Position = van.Transform.Position with { X = van.vanDepartPoint.Position.X + Distance };

        van.Depart();

        play.WaitUntil(() => !van.Object.IsActive);
    }
}
