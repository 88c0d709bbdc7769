using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a banana lying with both ends pointing up.</summary>
static class BananaModel
{
    // Dimensions of the upright ring of which the banana is a section.
    const float RingRadius = 1.5f;
    const float RingCentreY = 1.9f;

    /// <summary>Creates the model of a banana lying with both ends pointing up, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        var leftEnd = GetPointOnRing(207);
        var rightEnd = GetPointOnRing(333);
        var leftStalk = Sdf.Capsule(leftEnd, leftEnd + new Vector3(-.2f, .34f, 0), radius: .13f, endRadius: .11f);
        var rightStalk = Sdf.Capsule(rightEnd, rightEnd + new Vector3(.24f, .42f, 0), radius: .13f, endRadius: .13f);
        Shape ring = GetRingDistance;
        var shape = ring.IntersectedWith(blendDistance: .3f, Sdf.Below(1.25f)).UnionWith(blendDistance: .2f, leftStalk, rightStalk);
        PaintRegion[] stalkTips =
        [
            new(Sdf.Sphere(.2f).At(leftEnd + new Vector3(-.24f, .42f, 0)), Stalk),
            new(Sdf.Sphere(.22f).At(rightEnd + new Vector3(.28f, .52f, 0)), Stalk),
        ];
        FoodPart banana = new(shape, Palette.Honey, FruitFlesh.WithGloss(.3f), stalkTips, CellSize: .07f);
        return FoodModel.Create([banana], Bites.FromBall(bites, centre: new(0, .7f, 0), halfSize: new(1.2f, .6f, .45f)));
    }

    static Vector3 GetPointOnRing(float angle) => new(new Vector2(0, RingCentreY) + Angle.Direction(angle) * RingRadius, 0);

    // Returns the signed distance from an upright ring, whose lower section is the banana. The ring gets thinner towards the banana's ends.
    static float GetRingDistance(Vector3 point)
    {
        const float Thickness = .4f;
        // Factor that corrects the signed distances, which are overestimated where the ring gets thinner.
        const float DistanceFactor = .9f;
        var fromCentre = point - new Vector3(0, RingCentreY, 0);
        float distanceFromAxis = new Vector2(fromCentre.X, fromCentre.Y).Length();
        float ringDistance = new Vector2(distanceFromAxis - RingRadius, fromCentre.Z).Length();
        float taper = .1f * fromCentre.X * fromCentre.X / 2;
        return DistanceFactor * (ringDistance - Thickness + taper);
    }
}
