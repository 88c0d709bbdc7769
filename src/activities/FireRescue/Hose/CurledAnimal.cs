namespace Mobbi.FireRescue;

/// <summary>
/// Base class for models of a sleeping animal that lies on its belly, with its head on the left. The animal raises its head when it is
/// awake.
/// </summary>
abstract class CurledAnimal(Colour fur, Colour mark)
{
    protected Colour Fur => fur;

    /// <summary>Secondary colour of the animal, for its ears or the pattern of its fur.</summary>
    protected Colour Mark => mark;

    protected virtual Colour NoseColour => Palette.Blossom;

    public void Draw(MeshBuilder mesh, bool isAwake)
    {
        Vector4[] body = [new(.1f, -.14f, -.2f, .2f), new(.2f, -.16f, -.2f, .17f), new(-.02f, -.18f, -.2f, .16f)];
        Vector3 head = new(-.16f, isAwake ? -.04f : -.12f, -.28f);
        mesh.SetSoftPaint(fur).AddMetaballs(body, blendDistance: .1f, detail: 6, floor: -.33f);
        mesh.AddSphere(head, new Vector3(.21f, .185f, .16f), detail: 6);
        mesh.DrawAt(head, mesh => mesh.ForBothSides(.11f, x => DrawEar(mesh, x)));
        DrawTail(mesh);
        DrawPattern(mesh);
        mesh.DrawEyes(head.Add(y: .01f, z: -.15f), .085f, size: .05f, isAwake);
        mesh.SetPaint(NoseColour).AddSphere(head.Add(y: -.05f, z: -.165f), radius: .03f, detail: 4);
    }

    /// <summary>Adds an ear to the mesh. The origin is at the centre of the head.</summary>
    /// <param name="x">X coordinate of the ear. Negative for the left ear.</param>
    protected abstract void DrawEar(MeshBuilder mesh, float x);

    protected virtual void DrawTail(MeshBuilder mesh) => DrawLongTail(mesh, thickness: .05f);

    protected virtual void DrawPattern(MeshBuilder mesh) { }

    protected void DrawLongTail(MeshBuilder mesh, float thickness) => mesh.SetSoftPaint(fur).AddTube(thickness, segments: 8,
        new(.34f, -.26f, -.2f), new(.37f, -.29f, -.36f), new(.22f, -.29f, -.42f), new(.06f, -.29f, -.43f));
}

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

sealed class CurledPuppy(Colour fur, Colour mark) : CurledAnimal(fur, mark)
{
    protected override Colour NoseColour => SleepingAnimals.Ink;

    protected override void DrawEar(MeshBuilder mesh, float x)
    {
        using var _ = mesh.PushTransform(new Vector3(x * 1.7f, .02f, -.03f), roll: MathF.Sign(x) * 16);
        mesh.SetSoftPaint(Mark).AddSphere(default, new Vector3(.06f, .15f, .07f), detail: 6);
    }
}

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

sealed class CurledMouse(Colour fur, Colour mark) : CurledAnimal(fur, mark)
{
    protected override void DrawEar(MeshBuilder mesh, float x)
    {
        mesh.SetSoftPaint(Fur).AddSphere(new(x * 1.35f, .15f, 0), new Vector3(.12f, .12f, .04f), detail: 6);
        mesh.SetPaint(Mark).AddSphere(new(x * 1.35f, .15f, -.03f), new Vector3(.08f, .08f, .025f), detail: 5);
    }

    protected override void DrawTail(MeshBuilder mesh) => DrawLongTail(mesh, thickness: .025f);
}
