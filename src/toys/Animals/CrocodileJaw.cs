namespace Toybox.Toys.Animals;

/// <summary>Long lower jaw of a crocodile, which opens, and the teeth of the upper jaw.</summary>
/// <param name="size">Half extents of the jaw, relative to the skull's radius.</param>
/// <param name="skullRadius">Radius of the skull of an adult animal, in model units.</param>
sealed class CrocodileJaw(Vector3 size, float skullRadius)
{
    const int TeethPerSide = 4;

    static readonly Colour throatColour = new(0xE86A78);

    /// <summary>Adds the jaw to a model that has a head.</summary>
    /// <param name="headScale">Scale of the head at the animal's age.</param>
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
