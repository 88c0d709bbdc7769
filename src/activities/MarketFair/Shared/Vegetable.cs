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
        field ??= [.. Enumerable.Range(0, SliceCount).Select(index => Model.Create(mesh => SliceDrawing.Draw(mesh, new(this, index))))];

    /// <summary>Height of all slices of the vegetable together, without the greens, in model units.</summary>
    public float TotalHeight => SliceCount * SliceHeight;

    public float GreensHeight => Greens[DetailLevel.Far].Bounds.Max.Y;

    /// <summary>Largest radius of the vegetable, in model units.</summary>
    public float MaxRadius => Outline.Max();

    /// <summary>Name of the short musical sting that plays for this vegetable.</summary>
    public string MusicName => $"mus_mf_sting_{SoundName}";

    /// <summary>Name of the sound that plays when the vegetable is tapped.</summary>
    public string TapSoundName => $"mus_mf_1shot_{SoundName}";

    RiggedModel FaceSlice => field ??= SliceDrawing.CreateFaceSlice(this);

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
}
