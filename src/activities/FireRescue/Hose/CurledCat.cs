namespace Mobbi.FireRescue;

/// <summary>3D model of a sleeping cat with pointed ears and striped fur.</summary>
sealed class CurledCat(Colour fur, Colour mark) : CurledAnimal(fur, mark)
{
    protected override void DrawEar(MeshBuilder mesh, float x)
    {
        var ear = mesh.RoundedOutline(.01f, new(-.07f, -.03f), new(.07f, -.03f), new(0, .13f));
        using var _ = mesh.PushTransform(new Vector3(x, .15f, 0), roll: -MathF.Sign(x) * 18);
        mesh.SetSoftPaint(Mark).AddExtruded(ear, thickness: .06f, edgeRadius: .02f);
    }

    protected override void DrawPattern(MeshBuilder mesh)
    {
        mesh.SetSoftPaint(Mark);
        foreach (float x in (float[])[.1f, .22f])
            mesh.AddTube(radius: .028f, segments: 6, new(x, -.02f, -.37f), new(x + .02f, .05f, -.27f), new(x + .02f, .055f, -.15f));
    }
}
