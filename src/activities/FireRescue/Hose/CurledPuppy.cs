namespace Mobbi.FireRescue;

/// <summary>3D model of a sleeping puppy with floppy ears.</summary>
sealed class CurledPuppy(Colour fur, Colour mark) : CurledAnimal(fur, mark)
{
    protected override Colour NoseColour => SleepingAnimals.Ink;

    protected override void DrawEar(MeshBuilder mesh, float x)
    {
        using var _ = mesh.PushTransform(new Vector3(x * 1.7f, .02f, -.03f), roll: MathF.Sign(x) * 16);
        mesh.SetSoftPaint(Mark).AddSphere(default, new Vector3(.06f, .15f, .07f), detail: 6);
    }
}
