namespace Mobbi.FireRescue;

/// <summary>3D model of a sleeping mouse with round ears and a thin tail.</summary>
sealed class CurledMouse(Colour fur, Colour mark) : CurledAnimal(fur, mark)
{
    protected override void DrawEar(MeshBuilder mesh, float x)
    {
        mesh.SetSoftPaint(Fur).AddSphere(new(x * 1.35f, .15f, 0), new Vector3(.12f, .12f, .04f), detail: 6);
        mesh.SetPaint(Mark).AddSphere(new(x * 1.35f, .15f, -.03f), new Vector3(.08f, .08f, .025f), detail: 5);
    }

    protected override void DrawTail(MeshBuilder mesh) => DrawLongTail(mesh, thickness: .025f);
}
