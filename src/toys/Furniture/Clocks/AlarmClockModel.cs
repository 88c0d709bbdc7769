namespace Toybox.Toys.Furniture;

/// <summary>3D model of an alarm clock.</summary>
static class AlarmClockModel
{
    /// <summary>Adds an alarm clock with two bells to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(.42f, x => DrawLegAndBell(mesh, x));
        DrawHandle(mesh);
        mesh.DrawAt(new(0, .78f, .25f), mesh => DrawCase(mesh, colour));
    }

    static void DrawLegAndBell(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Night).AddTube(radius: .08f, segments: 7, new(x * .8f, .35f, 0), new(x * 1.1f, .08f, 0));
        using (mesh.PushTransform(new Vector3(x, 1.32f, 0), roll: x * -70))
            mesh.SetPaint(Palette.Honey)
                .AddRevolved(segments: 20, Outline.SmoothOpen(new(.34f, 0), new(.3f, .2f), new(.15f, .3f), new(0, .32f)));
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddPole(radius: .05f, bottom: 1.35f, top: 1.62f, segments: 7);
        mesh.AddSphere(new(0, 1.64f, 0), radius: .1f, detail: 4);
    }

    /// <summary>
    /// Adds the round case of the alarm clock to the mesh, with the clock face and the hands. The origin is at the centre of its back.
    /// </summary>
    static void DrawCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddUprightDisc(radius: .72f, thickness: .5f, edgeRadius: .14f, segments: 32);
        using (mesh.PushTransform(0, 0, -.46f)) ClockFace.Draw(mesh, radius: .56f, dialRadius: .44f, segments: 28, dialZ: -.09f);
        DrawHand(mesh.SetPaint(Palette.Poppy), z: -.57f, angle: 62, width: .08f, bottom: -.03f, top: .25f);
        DrawHand(mesh.SetPaint(Palette.Night), z: -.59f, angle: -58, width: .06f, bottom: -.04f, top: .36f);
    }

    static void DrawHand(MeshBuilder mesh, float z, float angle, float width, float bottom, float top)
    {
        using (mesh.PushTransform(new Vector3(0, 0, z), roll: angle))
            mesh.AddBox(0, (bottom + top) / 2, 0, size: new(width, top - bottom, .04f), edgeRadius: .02f, steps: 1);
    }
}
