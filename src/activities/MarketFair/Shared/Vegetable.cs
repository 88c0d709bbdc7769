namespace Mobbi.MarketFair;

/// <summary>
/// One of the family that grows, rides and is weighed: a stack of slices that plug onto each other, one of which has a face. All is told in
/// the units of toys, and looks along z.
/// </summary>
/// <param name="Count">How many slices it has.</param>
/// <param name="Height">Of one slice.</param>
/// <param name="Face">The slice with the face, counted from below.</param>
sealed record Vegetable(string Name, int Count, float Height, int Face)
{
    const float Peg = .3f;
    const float PegHeight = .16f;

    /// <summary>Its radius at heights that lie evenly from the foot to the top.</summary>
    public required float[] Outline { get; init; }

    public required Colour Skin { get; init; }

    public required Colour Flesh { get; init; }

    /// <summary>Of the lowest slice, if that is another.</summary>
    public Colour? Foot { get; init; }

    /// <summary>Draws what else there is on a slice.</summary>
    public Action<MeshBuilder, Slice>? DrawDetails { get; init; }

    /// <summary>What grows out of its top. It stands on the uppermost slice.</summary>
    public required Model Greens { get; init; }

    /// <summary>What its tunes are named after.</summary>
    public string Song { get; init; } = Name.ToLowerInvariant();

    /// <summary>Each slice, from the lowest up. It stands on its place.</summary>
    public Model[] Slices => field ??= [.. Enumerable.Range(0, Count).Select(slice => Model.Create(mesh => Draw(mesh, new(this, slice))))];

    public float Tall => Count * Height;

    public float GreensHeight => Greens[DetailLevel.Far].Bounds.Max.Y;

    /// <summary>The radius of its widest slice.</summary>
    public float MaxRadius => Outline.Max();

    public string Sting => $"mus_mf_sting_{Song}";

    public string OneShot => $"mus_mf_1shot_{Song}";

    RiggedModel FaceSlice => field ??= MakeFaceSlice();

    /// <summary>One slice, for those who draw on it.</summary>
    public readonly record struct Slice(Vegetable Owner, int Number)
    {
        public bool HasFace => Number == Owner.Face;

        public bool IsTop => Number == Owner.Count - 1;

        /// <summary>The radius of the cut above.</summary>
        public float Rim => RadiusAt(1);

        /// <summary>Where the skin is, in a direction and at a share of the slice's height.</summary>
        public Vector3 On(float progress, Vector2 direction) =>
            new(direction.X * RadiusAt(progress), Owner.Height * progress, direction.Y * RadiusAt(progress));

        public float RadiusAt(float progress)
        {
            var outline = Owner.Outline;
            float at = (Number + progress) / Owner.Count * (outline.Length - 1);
            int low = Math.Clamp((int)at, 0, outline.Length - 2);
            return float.Lerp(outline[low], outline[low + 1], at - low);
        }
    }

    /// <summary>Builds all of it on an object.</summary>
    public (VeggieExpression Face, SceneObject[] Slices, SceneObject Greens) AddTo(SceneObject parent)
    {
        VeggieExpression? face = null;
        var slices = new SceneObject[Count];
        for (int i = 0; i < Count; i++)
        {
            slices[i] = parent.AddChild($"Slice {i + 1}", new(0, i * Height, 0));
            face = AddSlice(slices[i], i) ?? face;
        }
        var greens = parent.AddChild("Greens", new(0, Tall, 0));
        greens.AddRenderer(Greens);
        return (face!, slices, greens);
    }

    /// <summary>Furnishes an object as one of its slices.</summary>
    /// <returns>The face, if it is the slice that has it.</returns>
    public VeggieExpression? AddSlice(SceneObject sceneObject, int slice)
    {
        if (slice != Face)
        {
            sceneObject.AddRenderer(Slices[slice]);
            return null;
        }
        sceneObject.Add<RiggedModelRenderer>().CreateJoints(FaceSlice);
        return sceneObject.WithFace<VeggieExpression>(static face => face.DefaultExpression = VeggieExpression.BrickDefault);
    }

    /// <summary>The largest radius of a slice.</summary>
    public float MaxRadiusOf(int slice) => Enumerable.Range(0, 6).Max(i => new Slice(this, slice).RadiusAt(i / 5f));

    void Draw(MeshBuilder mesh, Slice slice)
    {
        int steps = mesh.Steps(7, 3);
        var side = Enumerable.Range(0, steps + 1).Select(i => new Vector2(slice.RadiusAt(i / (float)steps), Height * i / steps));
        mesh.In((slice.Number == 0 ? Foot ?? Skin : Skin).Shine(.55f)).Revolve(mesh.Steps(36, 14), .05f,
            [new(0, 0), .. side, new(0, Height)]);
        if (slice.Number > 0) Cut(-.01f, slice.RadiusAt(0));
        if (!slice.IsTop)
        {
            Cut(Height - .02f, slice.Rim);
            mesh.In(Flesh.Mix(Palette.Milk, .25f));
            mesh.Turn(new(0, Height, 0), 16, .05f, new(0, 0), new(Peg, 0), new(Peg, PegHeight), new(0, PegHeight));
        }
        DrawDetails?.Invoke(mesh, slice);

        void Cut(float y, float radius)
        {
            using (mesh.At(0, y, 0)) mesh.In(Flesh).Coin(radius * .9f, .03f, .01f, mesh.Steps(30, 12));
        }
    }

    // As large as the slice is high, and bent around it. Where there are but two, it stays clear of the narrow end.
    RiggedModel MakeFaceSlice()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Head, Joint.Root, default);
        var slice = Slices[Face];
        model.Add(Joint.Head, slice);
        var (size, middle) = Count == 2 ? (Height * 1.05f, Height * .4f) : (Height * 1.28f, Height * .5f);
        float width = MaxRadiusOf(Face);
        model.PrintedFace = new(slice.CutFront(p => new Vector2(p.X, p.Z).Length() < .5f * width
            ? new(-9) : new(.5f - MathF.Atan2(p.X, p.Z) * width / size, .56f - (p.Y - middle) / size)), FaceSheet.Open, FaceSheet.Shut);
        return model;
    }
}
