namespace Mobbi.MarketFair;

/// <summary>
/// Definition of a toy vegetable that consists of stackable slices. One slice has a face, which points along the z axis. All lengths are in
/// model units.
/// </summary>
/// <param name="SliceCount">Number of slices.</param>
/// <param name="SliceHeight">Height of a slice.</param>
/// <param name="FaceSliceIndex">Index of the slice with the face, counted from the bottom.</param>
sealed record Vegetable(string Name, int SliceCount, float SliceHeight, int FaceSliceIndex)
{
    const float PegRadius = .3f;
    const float PegHeight = .16f;

    // Texture coordinates far from the printed face.
    static readonly Vector2 outsideFace = new(-9);

    /// <summary>Radii of the vegetable at evenly spaced heights from bottom to top, in model units.</summary>
    public required float[] Outline { get; init; }

    public required Colour SkinColour { get; init; }

    public required Colour FleshColour { get; init; }

    /// <summary>Skin colour of the lowest slice if it differs from <see cref="SkinColour"/>, otherwise null.</summary>
    public Colour? LowestSliceColour { get; init; }

    /// <summary>Function that draws the details of a slice, such as seeds or stripes, or null.</summary>
    public Action<MeshBuilder, Slice>? DrawDetails { get; init; }

    /// <summary>3D model of the stalk or leaves on top of the uppermost slice.</summary>
    public required Model Greens { get; init; }

    /// <summary>Name of the vegetable in the names of its sounds and music. By default, <see cref="Name"/> in lower case.</summary>
    public string SoundName { get; init; } = Name.ToLowerInvariant();

    /// <summary>3D models of the vegetable's slices, from bottom to top. The origin of each slice is the centre of its underside.</summary>
    public Model[] SliceModels =>
        field ??= [.. Enumerable.Range(0, SliceCount).Select(index => Model.Create(mesh => Draw(mesh, new(this, index))))];

    /// <summary>Height of all slices of the vegetable together, without the greens, in model units.</summary>
    public float TotalHeight => SliceCount * SliceHeight;

    public float GreensHeight => Greens[DetailLevel.Far].Bounds.Max.Y;

    /// <summary>Largest radius of the vegetable, in model units.</summary>
    public float MaxRadius => Outline.Max();

    /// <summary>Name of the short musical sting that plays for this vegetable.</summary>
    public string MusicName => $"mus_mf_sting_{SoundName}";

    /// <summary>Name of the sound that plays when the vegetable is tapped.</summary>
    public string TapSoundName => $"mus_mf_1shot_{SoundName}";

    RiggedModel FaceSlice => field ??= CreateFaceSlice();

    /// <summary>Slice of a vegetable, with the dimensions that are needed to draw its details.</summary>
    /// <param name="Index">Index of the slice, counted from the bottom.</param>
    public readonly record struct Slice(Vegetable Owner, int Index)
    {
        public bool HasFace => Index == Owner.FaceSliceIndex;

        public bool IsTop => Index == Owner.SliceCount - 1;

        /// <summary>Radius of the slice's top, in model units.</summary>
        public float TopRadius => GetRadius(1);

        /// <summary>Returns a point on the skin of the slice.</summary>
        /// <param name="progress">Height, as a fraction of the slice's height.</param>
        /// <param name="direction">Horizontal direction from the centre of the slice to the point.</param>
        public Vector3 GetSurfacePoint(float progress, Vector2 direction) =>
            new(direction.X * GetRadius(progress), Owner.SliceHeight * progress, direction.Y * GetRadius(progress));

        /// <summary>Returns the radius of the slice at a height, in model units.</summary>
        /// <param name="progress">Height, as a fraction of the slice's height.</param>
        public float GetRadius(float progress)
        {
            var outline = Owner.Outline;
            float position = (Index + progress) / Owner.SliceCount * (outline.Length - 1);
            int index = Math.Clamp((int)position, 0, outline.Length - 2);
            return float.Lerp(outline[index], outline[index + 1], position - index);
        }
    }

    /// <summary>Adds all slices and the greens of the vegetable as children of an object.</summary>
    public (VeggieExpression Face, SceneObject[] Slices, SceneObject Greens) AddTo(SceneObject parent)
    {
        var sliceObjects = new SceneObject[SliceCount];
        for (int i = 0; i < SliceCount; i++)
        {
            sliceObjects[i] = parent.AddChild($"Slice {i + 1}", new(0, i * SliceHeight, 0));
            if (i != FaceSliceIndex) AddPlainSlice(sliceObjects[i], i);
        }
        var face = AddFaceSlice(sliceObjects[FaceSliceIndex]);
        var greens = parent.AddChild("Greens", new(0, TotalHeight, 0));
        greens.AddRenderer(Greens);
        return (face, sliceObjects, greens);
    }

    /// <summary>Adds the renderer of a slice without a face to an object.</summary>
    /// <param name="sliceIndex">Index of the slice, counted from the bottom.</param>
    public void AddPlainSlice(SceneObject sceneObject, int sliceIndex) => sceneObject.AddRenderer(SliceModels[sliceIndex]);

    /// <summary>Adds the renderer of the slice with the face to an object, and returns the component for the face.</summary>
    public VeggieExpression AddFaceSlice(SceneObject sceneObject)
    {
        sceneObject.Add<RiggedModelRenderer>().CreateJoints(FaceSlice);
        return sceneObject.AddFaceController<VeggieExpression>(static face => face.DefaultExpression = VeggieExpression.BrickDefault);
    }

    /// <summary>Returns the largest radius of a slice, in model units.</summary>
    /// <param name="sliceIndex">Index of the slice, counted from the bottom.</param>
    public float GetMaxRadius(int sliceIndex)
    {
        const int Steps = 5;
        var slice = new Slice(this, sliceIndex);
        return Enumerable.Range(0, Steps + 1).Max(i => slice.GetRadius(i / (float)Steps));
    }

    void Draw(MeshBuilder mesh, Slice slice)
    {
        int steps = mesh.GetStepCount(7, min: 3);
        var side = Enumerable.Range(0, steps + 1).Select(i => new Vector2(slice.GetRadius(i / (float)steps), SliceHeight * i / steps));
        mesh.SetPaint(GetSkinColour(slice).WithGloss(.55f))
            .AddRevolved(mesh.GetStepCount(36, min: 14), edgeRadius: .05f, [new(0, 0), .. side, new(0, SliceHeight)]);
        if (slice.Index > 0) DrawCutSurface(mesh, -.01f, slice.GetRadius(0));
        if (!slice.IsTop) DrawTop(mesh, slice);
        DrawDetails?.Invoke(mesh, slice);
    }

    Colour GetSkinColour(Slice slice) => slice.Index == 0 ? LowestSliceColour ?? SkinColour : SkinColour;

    // Adds the upper cut surface of a slice, with a peg for the next slice.
    void DrawTop(MeshBuilder mesh, Slice slice)
    {
        DrawCutSurface(mesh, SliceHeight - .02f, slice.TopRadius);
        mesh.SetPaint(FleshColour.Mix(Palette.Milk, .25f));
        mesh.AddRevolved(new(0, SliceHeight, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(PegRadius, 0),
            new(PegRadius, PegHeight), new(0, PegHeight));
    }

    void DrawCutSurface(MeshBuilder mesh, float y, float radius)
    {
        using (mesh.PushTransform(0, y, 0))
            mesh.SetPaint(FleshColour).AddCylinder(radius * .9f, height: .03f, edgeRadius: .01f, mesh.GetStepCount(30, min: 12));
    }

    /// <summary>
    /// Creates the slice that has the vegetable's face printed on its skin. The face is about as high as the slice; on a vegetable with
    /// only two slices it is smaller and lower, to clear the narrow end.
    /// </summary>
    RiggedModel CreateFaceSlice()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Head, Joint.Root, default);
        var slice = SliceModels[FaceSliceIndex];
        model.AddPart(Joint.Head, slice);
        bool hasNarrowEnd = SliceCount == 2;
        float size = SliceHeight * (hasNarrowEnd ? 1.05f : 1.28f);
        float centreY = SliceHeight * (hasNarrowEnd ? .4f : .5f);
        float width = GetMaxRadius(FaceSliceIndex);
        model.PrintedFace = new(slice.CutFront(GetTextureCoordinates), FaceSheet.Open, FaceSheet.Shut);
        return model;

        Vector2 GetTextureCoordinates(Vector3 point)
        {
            // Only the side of the slice is textured, not its top and underside.
            bool isInside = new Vector2(point.X, point.Z).Length() < .5f * width;
            if (isInside) return outsideFace;
            return new(.5f - MathF.Atan2(point.X, point.Z) * width / size, .56f - (point.Y - centreY) / size);
        }
    }
}
