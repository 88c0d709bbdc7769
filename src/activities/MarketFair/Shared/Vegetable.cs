namespace Mobbi.MarketFair;

/// <summary>
/// One of the family that grows, rides and is weighed: a stack of slices that plug onto each other, one of which has a face. All is told in
/// the units of toys, and looks along z.
/// </summary>
/// <param name="Count">How many slices it has.</param>
/// <param name="High">Of one slice.</param>
/// <param name="Face">The slice with the face, counted from below.</param>
sealed record Vegetable(string Name, int Count, float High, int Face)
{
    const float Peg = .3f, PegHigh = .16f;

    /// <summary>Its radius at heights that lie evenly from the foot to the top.</summary>
    public required float[] Outline { get; init; }

    public required Colour Skin { get; init; }

    public required Colour Flesh { get; init; }

    /// <summary>Of the lowest slice, if that is another.</summary>
    public Colour? Foot { get; init; }

    /// <summary>Draws what else there is on a slice.</summary>
    public Action<MeshBuilder, Slice>? Adorn { get; init; }

    /// <summary>What grows out of its top. It stands on the uppermost slice.</summary>
    public required Model Greens { get; init; }

    /// <summary>What its tunes are named after.</summary>
    public string Song { get; init; } = Name.ToLowerInvariant();

    /// <summary>Each slice, from the lowest up. It stands on its place.</summary>
    public Model[] Slices => field ??= [.. Enumerable.Range(0, Count).Select(slice => Model.Of(b => Draw(b, new(this, slice))))];

    public float Tall => Count * High;

    public float GreensHigh => Greens[DetailLevel.Far].Bounds.Max.Y;

    /// <summary>The radius of its widest slice.</summary>
    public float Wide => Outline.Max();

    public string Sting => $"mus_mf_sting_{Song}";

    public string OneShot => $"mus_mf_1shot_{Song}";

    RiggedModel FaceSlice => field ??= MakeFaceSlice();

    /// <summary>One slice, for those who draw on it.</summary>
    public readonly record struct Slice(Vegetable Of, int Number)
    {
        public bool HasFace => Number == Of.Face;

        public bool IsTop => Number == Of.Count - 1;

        /// <summary>The radius of the cut above.</summary>
        public float Rim => RadiusAt(1);

        /// <summary>Where the skin is, in a direction and at a share of the slice's height.</summary>
        public Vector3 On(float share, Vector2 way) => new(way.X * RadiusAt(share), Of.High * share, way.Y * RadiusAt(share));

        public float RadiusAt(float share)
        {
            var outline = Of.Outline;
            float at = (Number + share) / Of.Count * (outline.Length - 1);
            int low = Math.Clamp((int)at, 0, outline.Length - 2);
            return float.Lerp(outline[low], outline[low + 1], at - low);
        }
    }

    /// <summary>Builds all of it on an object.</summary>
    public (VeggieExpression Face, SceneObject[] Slices, SceneObject Greens) Stack(SceneObject on)
    {
        VeggieExpression? face = null;
        var slices = new SceneObject[Count];
        for (int i = 0; i < Count; i++)
        {
            slices[i] = on.AddChild($"Slice {i + 1}", new(0, i * High, 0));
            face = Furnish(slices[i], i) ?? face;
        }
        var greens = on.AddChild("Greens", new(0, Tall, 0));
        greens.AddRenderer(Greens);
        return (face!, slices, greens);
    }

    /// <summary>Furnishes an object as one of its slices.</summary>
    /// <returns>The face, if it is the slice that has it.</returns>
    public VeggieExpression? Furnish(SceneObject thing, int slice)
    {
        if (slice != Face)
        {
            thing.AddRenderer(Slices[slice]);
            return null;
        }
        thing.Add<RiggedModelRenderer>().Assemble(FaceSlice);
        return thing.WithFace<VeggieExpression>(static face => face.DefaultExpression = VeggieExpression.BrickDefault);
    }

    /// <summary>The largest radius of a slice.</summary>
    public float WideAt(int slice) => Enumerable.Range(0, 6).Max(i => new Slice(this, slice).RadiusAt(i / 5f));

    void Draw(MeshBuilder b, Slice slice)
    {
        int steps = b.Steps(7, 3);
        var side = Enumerable.Range(0, steps + 1).Select(i => new Vector2(slice.RadiusAt(i / (float)steps), High * i / steps));
        b.In((slice.Number == 0 ? Foot ?? Skin : Skin).Shine(.55f)).Revolve(b.Steps(36, 14), .05f, [new(0, 0), .. side, new(0, High)]);
        if (slice.Number > 0) Cut(-.01f, slice.RadiusAt(0));
        if (!slice.IsTop)
        {
            Cut(High - .02f, slice.Rim);
            b.In(Flesh.Mix(Palette.Milk, .25f));
            b.Turn(new(0, High, 0), 16, .05f, new(0, 0), new(Peg, 0), new(Peg, PegHigh), new(0, PegHigh));
        }
        Adorn?.Invoke(b, slice);

        void Cut(float y, float radius)
        {
            using (b.At(0, y, 0)) b.In(Flesh).Coin(radius * .9f, .03f, .01f, b.Steps(30, 12));
        }
    }

    // As large as the slice is high, and bent around it. Where there are but two, it stays clear of the narrow end.
    RiggedModel MakeFaceSlice()
    {
        var puppet = new RiggedModel { UnitSize = 1 };
        puppet.AddBone(Joint.Head, Joint.Root, default);
        var slice = Slices[Face];
        puppet.Add(Joint.Head, slice);
        var (size, middle) = Count == 2 ? (High * 1.05f, High * .4f) : (High * 1.28f, High * .5f);
        float wide = WideAt(Face);
        puppet.PrintedFace = new(slice.Peeled(p => new Vector2(p.X, p.Z).Length() < .5f * wide
            ? new(-9) : new(.5f - MathF.Atan2(p.X, p.Z) * wide / size, .56f - (p.Y - middle) / size)), FaceSheet.Open, FaceSheet.Shut);
        return puppet;
    }
}
