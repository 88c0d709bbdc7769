using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models of the charging station: a post with a solar panel, and the plug on its cable.</summary>
static class ChargingModels
{
    static readonly Colour mint = new(0x5FD0A8);

    static readonly Colour cream = new(0xFFF3DA);

    /// <summary>3D model of a charging post with a lightning bolt on its front and a solar panel as its roof.</summary>
    public static readonly Toy Post = CreateProp("Charging post", static mesh =>
    {
        DrawHousing();
        DrawBoltSign();
        DrawLamps();
        DrawSolarPanel();
        DrawSocket();

        void DrawHousing()
        {
            mesh.Paint = cream;
            mesh.AddStandingBox(new(2.2f, .2f, 1.8f), edgeRadius: .08f);
            mesh.Paint = mint;
            mesh.AddStandingBox(0, .15f, 0, new(1.5f, 3.6f, 1), edgeRadius: .42f, steps: 3);
            mesh.Paint = cream;
            mesh.AddStandingBox(0, .15f, 0, new(1.56f, .7f, 1.06f), edgeRadius: .3f);
        }

        void DrawBoltSign()
        {
            using var _ = mesh.PushTransform(0, 2.75f, -.5f);
            mesh.Paint = cream;
            mesh.AddUprightDisc(radius: .56f, thickness: .14f, edgeRadius: .05f);
            mesh.Paint = Palette.Honey.WithGlow(.9f, coloured: true);
            using (mesh.PushTransform(0, 0, -.1f)) mesh.AddExtruded(CreateBolt(mesh, height: .8f), thickness: .1f, edgeRadius: .03f);
        }

        void DrawLamps()
        {
            Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
            for (int i = 0; i < colours.Length; i++)
            {
                mesh.Paint = colours[i].Unlit();
                mesh.AddSphere(new(-.36f + .36f * i, 1.75f, -.5f), new Vector3(.11f, .11f, .06f));
            }
        }

        void DrawSolarPanel()
        {
            mesh.Paint = RoadsideColours.Steel;
            mesh.AddTube(radius: .13f, segments: 8, new(0, 3.6f, 0), new(0, 4.5f, .1f));
            using var _ = mesh.PushTransform(new Vector3(0, 4.6f, .1f), pitch: -32);
            mesh.Paint = cream;
            mesh.AddBox(new(3.5f, .14f, 2.1f), edgeRadius: .06f);
            mesh.Paint = Palette.Ocean.WithGloss(.9f);
            for (int column = -1; column <= 1; column++)
                foreach (float z in stackalloc[] { -.48f, .48f })
                    mesh.AddBox(column * 1.1f, .07f, z, new(1.02f, .06f, .88f), edgeRadius: .03f, steps: 1);
        }

        void DrawSocket()
        {
            mesh.Paint = RoadsideColours.Rubber;
            mesh.AddStandingBox(.8f, 1.3f, 0, new(.24f, .5f, .5f), edgeRadius: .08f);
        }
    });

    /// <summary>3D model of a charging plug that points along the z axis, with its handle at the origin.</summary>
    public static readonly Toy Plug = CreateProp("Nozzle", static mesh =>
    {
        mesh.Paint = mint;
        mesh.AddTube(radius: .15f, segments: 10, new(0, -.1f, -.3f), new(0, 0, .15f));
        mesh.Paint = RoadsideColours.Rubber;
        mesh.AddTube(radius: .2f, segments: 12, new(0, 0, .1f), new(0, 0, .5f));
        // Contacts of the plug.
        mesh.Paint = RoadsideColours.Steel;
        mesh.ForBothSides(.08f, x => mesh.AddTube(radius: .045f, segments: 6, new(x, 0, .5f), new(x, 0, .72f)));
    });

    /// <summary>Creates a lightning bolt outline of the given height.</summary>
    static Outline CreateBolt(MeshBuilder mesh, float height)
    {
        Vector2[] corners = [new(-.12f, -.5f), new(.3f, .1f), new(.06f, .1f), new(.16f, .5f), new(-.3f, -.06f), new(-.05f, -.06f)];
        return mesh.RoundedOutline(.04f, [.. corners.Select(corner => corner * height)]);
    }
}
