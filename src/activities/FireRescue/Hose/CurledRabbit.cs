namespace Mobbi.FireRescue;

/// <summary>3D model of a sleeping rabbit with long ears.</summary>
sealed class CurledRabbit(Colour fur, Colour mark) : CurledAnimal(fur, mark)
{
    protected override void DrawEar(MeshBuilder mesh, float x)
    {
        using var _ = mesh.PushTransform(new Vector3(x * .8f, .24f, 0), roll: -MathF.Sign(x) * 14);
        mesh.SetSoftPaint(Fur).AddSphere(default, new Vector3(.055f, .16f, .04f), detail: 6);
        mesh.SetPaint(Mark).AddSphere(new(0, 0, -.025f), new Vector3(.03f, .11f, .025f), detail: 5);
    }

    protected override void DrawTail(MeshBuilder mesh) =>
        mesh.SetSoftPaint(Mark).AddSphere(new(.38f, -.18f, -.22f), radius: .085f, detail: 5);
}
