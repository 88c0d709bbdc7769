namespace Toybox.Toys.People;

/// <summary>Skirt of a garment.</summary>
/// <param name="Radius">Radius at the hem.</param>
/// <param name="Hem">Height of the hem, relative to the hips.</param>
sealed record Skirt(float Radius, float Hem, bool HasFurTrim = false)
{
    /// <summary>Radius at the waist, which is hidden inside the body.</summary>
    const float WaistRadius = .50f;

    /// <summary>Depth of the skirt, relative to its width.</summary>
    const float Flatness = .78f;

    /// <summary>Minimum height of the hem while a figure sits, relative to the hips.</summary>
    const float SeatedHem = -.28f;

    /// <summary>Returns a version of the skirt for round figures, which is shorter and flares less.</summary>
    public Skirt FitRoundFigure()
    {
        const float RoundWaistRadius = .60f, Flare = .7f, LowestHem = -.42f;
        return this with { Radius = RoundWaistRadius + (Radius - RoundWaistRadius) * Flare, Hem = MathF.Max(Hem, LowestHem) };
    }

    /// <summary>Adds the skirt to a figure's model, on its own joint.</summary>
    /// <param name="fit">Scale of the figure's body.</param>
    public void AddTo(RiggedModel model, Appearance appearance, Vector3 fit)
    {
        model.AddBone(Joint.Skirt, Joint.Body, default, scale: model.FindBone(Joint.Body).Scale);
        model.SittingSkirtScale = GetSittingScale();
        AddPart(DrawCloth, appearance.ClothColour);
        if (HasFurTrim) AddPart(DrawFurTrim, appearance.TrimColour);

        void AddPart(Action<MeshBuilder> draw, Colour colour) => model.AddPart(Joint.Skirt, Model.Create(mesh =>
        {
            using (mesh.PushScale(fit.X, fit.Y, Flatness * fit.Z)) draw(mesh);
        }), colour);
    }

    /// <summary>
    /// Returns the scale of the skirt while the figure sits. It is flattened so that the feet stick out in front, and a long skirt is
    /// shortened to rest on the seat.
    /// </summary>
    Vector3 GetSittingScale() => new(1, Hem < SeatedHem ? SeatedHem / Hem : 1, .55f);

    void DrawCloth(MeshBuilder mesh)
    {
        float hipRadius = WaistRadius + (Radius - WaistRadius) * .42f;
        mesh.AddRevolved(segments: 26, edgeRadius: .09f, new(0, Hem), new(Radius, Hem), new(hipRadius, .15f), new(.44f, .19f));
    }

    void DrawFurTrim(MeshBuilder mesh) => mesh.AddRevolved(segments: 26, edgeRadius: .08f,
        new(Radius - .12f, Hem - .08f), new(Radius + .08f, Hem - .07f), new(Radius + .06f, Hem + .13f), new(Radius - .12f, Hem + .14f));
}
