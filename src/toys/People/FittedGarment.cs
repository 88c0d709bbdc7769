namespace Toybox.Toys.People;

/// <summary>Garment fitted to one torso shape: slim or round. Its meshes are built on first use.</summary>
/// <param name="trim">Region of the torso that the trim covers, before fitting.</param>
/// <param name="trousers">Region of the torso that the trousers cover, before fitting.</param>
sealed class FittedGarment(Garment garment, TorsoForm form, Shape trim, Shape trousers)
{
    readonly Lazy<Model[]> pieces =
        new(() => ShapeMesher.BuildPieces(form.Shape, Paint.Tinted, hidden: null, form.Fit(trim), form.Fit(trousers)));

    /// <summary>3D models of the garment's pieces: cloth, trim and trousers.</summary>
    public IReadOnlyList<Model> Pieces => pieces.Value;

    /// <summary>Main piece of the garment, without trim and trousers. Badges are printed on it.</summary>
    public Model Cloth => pieces.Value[0];

    Model Trim => pieces.Value[1];

    Model Trousers => pieces.Value[2];

    /// <summary>Adds the garment to the body joint of a figure's model.</summary>
    public void AddTo(RiggedModel model, Appearance appearance)
    {
        AddTorso(model, appearance);
        if (garment.Skirt is { } skirt) form.FitSkirt(skirt).AddTo(model, appearance, form.ClothesScale);
        if (garment.HasBuckle) model.AddPart(Joint.Body, Model.Create(DrawBuckle));
    }

    void AddTorso(RiggedModel model, Appearance appearance)
    {
        model.AddPart(Joint.Body, Cloth, garment.ShowsSkin ? appearance.SkinColour : appearance.ClothColour);
        model.AddPart(Joint.Body, Trim, garment.ShowsSkin ? appearance.ClothColour : appearance.TrimColour);
        model.AddPart(Joint.Body, Trousers, appearance.TrouserColour);
    }

    void DrawBuckle(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        mesh.AddBox(0, .10f * form.ClothesScale.Y, .485f * form.ClothesScale.Z, size: new(.22f, .17f, .06f), edgeRadius: .03f);
    }
}
