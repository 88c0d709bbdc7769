namespace Toybox.Toys.People;

/// <summary>Shapes of individual strands of hair, such as plaits, locs and tufts, relative to the centre of the head.</summary>
static class HairStrands
{
    public static Shape CreateStrand(float thickness, params Vector3[] points) => Sdf.CapsuleChain(thickness, thickness * .7f, points);

    public static Shape CreateTuft()
    {
        var curl = Sdf.CapsuleChain(radius: .09f, endRadius: .04f, new(0, .74f, .10f), new(.03f, .98f, .16f), new(.16f, 1.02f, .28f),
            new(.16f, .90f, .32f));
        var strand = Sdf.Capsule(new(-.04f, .74f, .02f), new(-.14f, .92f, .06f), radius: .08f, endRadius: .04f);
        return Sdf.SmoothUnion(blendDistance: .04f, curl, strand);
    }

    /// <summary>Creates the shapes of the two strands of a quiff, swept up above the forehead.</summary>
    public static Shape[] CreateQuiff()
    {
        var front = Sdf.CapsuleChain(radius: .26f, endRadius: .17f, new(-.34f, .60f, .44f), new(.06f, .80f, .60f), new(.46f, .74f, .46f));
        var back = Sdf.CapsuleChain(radius: .24f, endRadius: .15f, new(-.30f, .70f, .14f), new(.10f, .84f, .24f), new(.48f, .72f, .16f));
        return [front, back];
    }

    // Creates a tuft of tousled hair by its index. The tufts lie on a spiral from the top of the head outward.
    public static Shape CreateTousledTuft(int i)
    {
        // Golden angle in radians, which spreads the tufts evenly.
        const float GoldenAngle = 2.4f;
        // Number of tufts that a complete spiral, from the top to the side of the head, would have.
        const float TuftsPerSpiral = 10;
        float angle = i * GoldenAngle;
        float distance = MathF.Sqrt((i + .4f) / TuftsPerSpiral);
        Vector3 position = new(MathF.Cos(angle) * distance, 1.05f - .45f * distance, MathF.Sin(angle) * distance * .9f);
        Vector3 direction = Vector3.Normalize(position);
        return Sdf.Capsule(direction * .66f, direction * 1.02f + new Vector3(.07f, .05f, .05f), radius: .30f, endRadius: .15f);
    }

    public static Shape CreateBunch()
    {
        var tie = Sdf.Sphere(.13f).At(.92f, -.06f, -.20f);
        var hair = Sdf.Capsule(new(1.08f, -.06f, -.22f), new(1.20f, -.50f, -.22f), radius: .24f, endRadius: .11f);
        return Sdf.SmoothUnion(blendDistance: .08f, tie, hair);
    }

    /// <summary>Creates the shape of a hair puff: a ball of curls above one side of the head.</summary>
    public static Shape CreatePuff()
    {
        var centres = Sdf.PointsOnSphere(14, minHeight: -1).Select(static direction => direction * .30f);
        var curls = Sdf.SphereCluster(radius: .17f, blendDistance: .04f, [.. centres]);
        return Sdf.SmoothUnion(blendDistance: .05f, Sdf.Sphere(.34f), curls).At(.66f, .76f, -.08f);
    }

    public static Shape CreatePlait()
    {
        var beads = Enumerable.Range(0, 5).Select(i => Sdf.Sphere(.19f - .012f * i).At(.86f + .02f * i, -.28f - .24f * i, .02f + .06f * i));
        return Sdf.SmoothUnion(blendDistance: .03f, [.. beads]);
    }

    // Creates a loc by its index. The locs hang from one temple around the back of the head to the other.
    public static Shape CreateLoc(int i)
    {
        const float FirstAngle = -24;
        const float AngleBetweenLocs = 19;
        var direction = Angle.Direction(FirstAngle + i * AngleBetweenLocs);
        Vector3 root = new(direction.X * .52f, .66f, -direction.Y * .40f);
        Vector3 side = new(direction.X * .98f, .12f, -direction.Y * .84f - .04f);
        Vector3 tip = new(direction.X * 1.04f, -.42f - .06f * (i % 3), -direction.Y * .84f - .08f);
        return Sdf.CapsuleChain(radius: .13f, endRadius: .10f, root, side, tip);
    }

    public static Shape CreateWave(int i)
    {
        const float FirstAngle = -20;
        const float AngleBetweenWaves = 27.5f;
        var direction = Angle.Direction(FirstAngle + i * AngleBetweenWaves);
        var upper = Sdf.Sphere(.27f).At(direction.X * .80f, -.34f, -direction.Y * .62f - .12f);
        var lower = Sdf.Sphere(.25f).At(direction.X * .88f, -.68f, -direction.Y * .64f - .14f);
        return Sdf.SmoothUnion(blendDistance: .06f, upper, lower);
    }
}
