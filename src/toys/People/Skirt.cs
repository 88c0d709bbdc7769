namespace Toybox.Toys.People;

/// <summary>Skirt of a garment.</summary>
/// <param name="Radius">Radius at the hem.</param>
/// <param name="Hem">Height of the hem, relative to the hips.</param>
sealed record Skirt(float Radius, float Hem, bool HasFurTrim = false)
{
    /// <summary>Lowest height of the hem while a figure sits, relative to the hips.</summary>
    const float SeatedHem = -.28f;

    /// <summary>
    /// Returns the skirt for a round figure. Round figures have shorter legs and wider bodies, so their skirts are shorter and flare less.
    /// </summary>
    public Skirt FitRoundFigure()
    {
        const float WaistRadius = .60f;
        return this with { Radius = WaistRadius + (Radius - WaistRadius) * .7f, Hem = MathF.Max(Hem, -.42f) };
    }

    /// <summary>Adds the skirt to a figure, on a joint of its own.</summary>
    /// <param name="fit">Scale of the figure's body.</param>
    public void AddTo(RiggedModel model, Appearance appearance, Vector3 fit)
    {
        model.AddBone(Joint.Skirt, Joint.Body, default, scale: model.FindBone(Joint.Body).Scale);
        // While a figure sits, the skirt is flattened, so that the feet stick out in front. A long skirt is also shortened, so that it
        // rests on the seat.
        model.SittingSkirtScale = new(1, Hem < SeatedHem ? SeatedHem / Hem : 1, .55f);
        AddPart(DrawCloth, appearance.ClothColour);
        if (HasFurTrim) AddPart(DrawFurTrim, appearance.TrimColour);

        void AddPart(Action<MeshBuilder> draw, Colour colour) => model.AddPart(Joint.Skirt, Model.Create(mesh =>
        {
            using (mesh.PushScale(fit.X, fit.Y, .78f * fit.Z)) draw(mesh);
        }), colour);
    }

    // The upper edge is hidden inside the body, below the belt.
    void DrawCloth(MeshBuilder mesh) => mesh.AddRevolved(segments: 26, edgeRadius: .09f,
        new(0, Hem), new(Radius, Hem), new(.50f + (Radius - .50f) * .42f, .15f), new(.44f, .19f));

    void DrawFurTrim(MeshBuilder mesh) => mesh.AddRevolved(segments: 26, edgeRadius: .08f,
        new(Radius - .12f, Hem - .08f), new(Radius + .08f, Hem - .07f), new(Radius + .06f, Hem + .13f), new(Radius - .12f, Hem + .14f));
}
