namespace Mobbi.MarketFair;

/// <summary>
/// Toy fruit or vegetable made of stackable slices, one of which has a face that points along the z axis. All lengths are in model units.
/// </summary>
/// <param name="SliceCount">Number of slices.</param>
/// <param name="SliceHeight">Height of a slice.</param>
/// <param name="FaceSliceIndex">Index of the slice with the face, counted from the bottom.</param>
sealed record Vegetable(string Name, int SliceCount, float SliceHeight, int FaceSliceIndex)
{
    /// <summary>Radii at evenly spaced heights from bottom to top, in model units.</summary>
    public required float[] Outline { get; init; }

    public required Colour SkinColour { get; init; }

    public required Colour FleshColour { get; init; }

    /// <summary>Skin colour of the bottom slice, or null to use <see cref="SkinColour"/>.</summary>
    public Colour? LowestSliceColour { get; init; }

    /// <summary>Adds the details of a slice to a mesh, such as seeds or stripes. Null for no details.</summary>
    public Action<MeshBuilder, Slice>? DrawDetails { get; init; }

    /// <summary>3D model of the stalk or leaves on top of the vegetable.</summary>
    public required Model Greens { get; init; }

    /// <summary>Name used in sound names, such as <see cref="TapSoundName"/>. Defaults to <see cref="Name"/> in lower case.</summary>
    public string SoundName { get; init; } = Name.ToLowerInvariant();

    /// <summary>3D models of the slices from bottom to top, without the face. The origin of each is the centre of its underside.</summary>
    public Model[] SliceModels =>
        field ??= [.. Enumerable.Range(0, SliceCount).Select(index => Model.Create(mesh => SliceDrawing.Draw(mesh, new(this, index))))];

    /// <summary>Combined height of all slices, without the greens, in model units.</summary>
    public float TotalHeight => SliceCount * SliceHeight;

    public float GreensHeight => Greens[DetailLevel.Far].Bounds.Max.Y;

    /// <summary>Maximum radius of the vegetable, in model units.</summary>
    public float MaxRadius => Outline.Max();

    /// <summary>Name of the vegetable's musical sting.</summary>
    public string MusicName => $"mus_mf_sting_{SoundName}";

    /// <summary>Name of the sound that plays when the vegetable is tapped.</summary>
    public string TapSoundName => $"mus_mf_1shot_{SoundName}";

    RiggedModel FaceSlice => field ??= SliceDrawing.CreateFaceSlice(this);

    /// <summary>Slice of a vegetable, with the dimensions needed to draw its details.</summary>
    /// <param name="Index">Index of the slice, counted from the bottom.</param>
    public readonly record struct Slice(Vegetable Owner, int Index)
    {
        public bool HasFace => Index == Owner.FaceSliceIndex;

        public bool IsTop => Index == Owner.SliceCount - 1;

        /// <summary>Radius at the top of the slice, in model units.</summary>
        public float TopRadius => GetRadius(1);

        /// <summary>Returns a point on the skin of the slice, in model units.</summary>
        /// <param name="progress">Height, from 0 (bottom of the slice) to 1 (top).</param>
        /// <param name="direction">Horizontal direction from the centre of the slice.</param>
        public Vector3 GetSurfacePoint(float progress, Vector2 direction) =>
            new(direction.X * GetRadius(progress), Owner.SliceHeight * progress, direction.Y * GetRadius(progress));

        /// <summary>Returns the radius of the slice at a given height, in model units.</summary>
        /// <param name="progress">Height, from 0 (bottom of the slice) to 1 (top).</param>
        public float GetRadius(float progress)
        {
            var outline = Owner.Outline;
            float position = (Index + progress) / Owner.SliceCount * (outline.Length - 1);
            int index = Math.Clamp((int)position, 0, outline.Length - 2);
            return float.Lerp(outline[index], outline[index + 1], position - index);
        }
    }

    /// <summary>Adds the whole vegetable to an object, with each slice and the greens as child objects.</summary>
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

    /// <summary>Renders a slice without a face on an object.</summary>
    /// <param name="sliceIndex">Index of the slice, counted from the bottom.</param>
    public void AddPlainSlice(SceneObject sceneObject, int sliceIndex) => sceneObject.AddRenderer(SliceModels[sliceIndex]);

    /// <summary>Renders the slice with the face on an object. Returns the component that controls the face.</summary>
    public VeggieExpression AddFaceSlice(SceneObject sceneObject)
    {
        sceneObject.Add<RiggedModelRenderer>().CreateJoints(FaceSlice);
        return sceneObject.AddFaceController<VeggieExpression>(static face => face.DefaultExpression = VeggieExpression.BrickDefault);
    }

    /// <summary>Returns the maximum radius of a slice, in model units.</summary>
    /// <param name="sliceIndex">Index of the slice, counted from the bottom.</param>
    public float GetMaxRadius(int sliceIndex)
    {
        const int Steps = 5;
        var slice = new Slice(this, sliceIndex);
        return Enumerable.Range(0, Steps + 1).Max(i => slice.GetRadius(i / (float)Steps));
    }
}
