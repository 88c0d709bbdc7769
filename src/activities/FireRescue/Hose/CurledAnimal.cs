namespace Mobbi.FireRescue;

/// <summary>
/// Base class for 3D models of an animal asleep on its belly, with its head on the left. The awake version raises its head.
/// </summary>
abstract class CurledAnimal(Colour fur, Colour mark)
{
    protected Colour Fur => fur;

    /// <summary>Secondary colour of the animal, used for its ears or fur markings.</summary>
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
    /// <param name="x">X position of the ear, negative for the left ear.</param>
    protected abstract void DrawEar(MeshBuilder mesh, float x);

    protected virtual void DrawTail(MeshBuilder mesh) => DrawLongTail(mesh, thickness: .05f);

    protected virtual void DrawPattern(MeshBuilder mesh) { }

    protected void DrawLongTail(MeshBuilder mesh, float thickness) => mesh.SetSoftPaint(fur).AddTube(thickness, segments: 8,
        new(.34f, -.26f, -.2f), new(.37f, -.29f, -.36f), new(.22f, -.29f, -.42f), new(.06f, -.29f, -.43f));
}
