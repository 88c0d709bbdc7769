namespace Toybox.Toys.Animals;

/// <summary>Hinged lower jaw of a crocodile model, and the teeth of its upper jaw.</summary>
/// <param name="size">Half extents of the jaw, in skull radii.</param>
/// <param name="skullRadius">Skull radius of an adult, in model units.</param>
sealed class CrocodileJaw(Vector3 size, float skullRadius)
{
    const int TeethPerSide = 4;

    static readonly Colour throatColour = new(0xE86A78);

    /// <summary>Adds the jaw to a model that already has a head.</summary>
    /// <param name="headScale">Head scale at the animal's age.</param>
    public void AddTo(RiggedModel model, Colour skin, float headScale)
    {
        Vector3 hinge = new(0, -.62f, .42f);
        model.AddPart(Joint.Head, Model.Create(DrawTeeth));
        model.AddBone(Joint.Jaw, Joint.Head, hinge * (skullRadius * headScale), scale: new(headScale));
        model.AddPart(Joint.Jaw, BuildJaw(), skin);
    }

    Model BuildJaw()
    {
        var jaw = Sdf.Box(size.X * .92f, size.Y * .5f, size.Z, size.Y * .48f).At(0, -size.Y * .1f, size.Z * .86f).Scaled(skullRadius);
        var throat = Sdf.Above(size.Y * .12f * skullRadius);
        return ShapeMesher.Build(jaw, SerpentineBody.HidePaint, PaintRegion.Optional(throatColour, throat));
    }

    void DrawTeeth(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(default, scale: skullRadius);
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < mesh.GetStepCount(TeethPerSide); i++)
        {
            float x = size.X * (.84f - .1f * i);
            float y = -.36f - size.Y * .12f;
            float z = .62f + size.Z * (.32f + .34f * i);
            mesh.ForBothSides(x, side => mesh.AddSphere(new(side, y, z), radii: new(.1f, .17f, .12f), detail: 2));
        }
    }
}
