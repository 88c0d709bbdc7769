namespace Mobbi.MarketFair;

/// <summary>
/// One of the family that grows, rides and is weighed: a stack of slices that plug onto each other, one of which has a face. All is told in
/// the units of toys, and looks along z.
/// </summary>
/// <param name="Song">What its tunes are named after.</param>
/// <param name="Face">The slice with the face, counted from below.</param>
/// <param name="High">Of one slice.</param>
sealed record Vegetable(string Name, string Song, int Count, int Face, float High)
{
    /// <summary>Each slice, from the lowest up. It stands on its place.</summary>
    public required Model[] Slices { get; init; }

    /// <summary>What grows out of its top. It stands on the uppermost slice.</summary>
    public required Model Greens { get; init; }

    /// <summary>The largest radius of each slice.</summary>
    public required float[] Radii { get; init; }

    public float Wide => Radii.Max();

    public float Tall => Count * High;

    public string Sting => $"mus_mf_sting_{Song}";

    public string OneShot => $"mus_mf_1shot_{Song}";

    /// <summary>Builds all of it on an object.</summary>
    public (VeggieExpression Face, SceneObject[] Slices, SceneObject Greens) Stack(SceneObject on)
    {
        VeggieExpression? face = null;
        var slices = new SceneObject[Count];
        for (int i = 0; i < Count; i++)
        {
            slices[i] = on.Child($"Slice {i + 1}", new(0, i * High, 0));
            face = Furnish(slices[i], i) ?? face;
        }
        var greens = on.Child("Greens", new(0, Tall, 0));
        greens.Shows(Greens);
        return (face!, slices, greens);
    }

    /// <summary>Furnishes an object as one of its slices.</summary>
    /// <returns>The face, if it is the slice that has it.</returns>
    public VeggieExpression? Furnish(SceneObject thing, int slice)
    {
        if (slice != Face)
        {
            thing.Shows(Slices[slice]);
            return null;
        }
        thing.With<PuppetRenderer>().Assemble(FaceSlice);
        return thing.WithFace<VeggieExpression>(static face => face.DefaultExpression = VeggieExpression.BrickDefault);
    }

    Puppet FaceSlice => field ??= MakeFaceSlice();

    Puppet MakeFaceSlice()
    {
        var puppet = new Puppet { Measure = 1 };
        puppet.Bone(Joint.Head, Joint.Root, default);
        var slice = Slices[Face];
        puppet.Add(Joint.Head, slice);
        // As large as the slice is high, and bent around it.
        float wide = Radii[Face], size = Count == 2 ? High * 1.05f : High * 1.28f, middle = High * (Count == 2 ? .4f : .5f);
        puppet.Mask = new(slice.Peeled(p =>
        {
            float radius = new Vector2(p.X, p.Z).Length();
            return radius < .5f * wide ? new(-9) : new(.5f - MathF.Atan2(p.X, p.Z) * wide / size, .56f - (p.Y - middle) / size);
        }), FaceSheet.Open, FaceSheet.Shut);
        return puppet;
    }
}
