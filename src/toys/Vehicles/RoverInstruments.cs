using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of the camera, antenna and solar panels of a planetary rover.</summary>
sealed class RoverInstruments(Colour trim)
{
    public void DrawCamera(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.AddTube(radius: .08f, segments: 7, default, new(0, .4f, 0));
        mesh.Paint = trim;
        mesh.AddBox(0, .58f, 0, size: new(.42f, .42f, 1), edgeRadius: .16f);
        mesh.ForBothSides(.24f, z =>
        {
            mesh.Paint = Palette.Milk;
            mesh.AddLampDome(new(.24f, .6f, z), radius: .19f, thickness: .08f);
            mesh.Paint = Palette.Night;
            mesh.AddLampDome(new(.3f, .6f, z), radius: .11f, thickness: .05f);
        });
    }

    public void DrawAntenna(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.AddTube(radius: .08f, segments: 7, default, new(0, 2.4f, 0));
        using (mesh.PushTransform(new Vector3(.05f, 2.5f, 0), roll: -58))
        {
            mesh.Paint = Palette.Milk;
            mesh.AddRevolved(segments: 24, edgeRadius: .05f,
                new(0, 0), new(.5f, .08f), new(.95f, .42f), new(.9f, .5f), new(.48f, .2f), new(0, .12f));
            mesh.AddPole(radius: .04f, bottom: .1f, top: .75f, segments: 5);
            mesh.Paint = Palette.Poppy.WithGlow(.8f, coloured: true);
            mesh.AddSphere(new(0, .8f, 0), radius: .13f, detail: 4);
        }
    }

    public void DrawSolarPanels(MeshBuilder mesh)
    {
        const float X = -2.1f, Height = 2;
        const float Tilt = 14;
        const int PanelCount = 3;
        mesh.Paint = MetalColour;
        mesh.AddStandingBox(X, 1.5f, 0, size: new(.3f, .5f, .3f), edgeRadius: .06f, steps: 1);
        mesh.Paint = Palette.Ocean;
        using (mesh.PushTransform(new Vector3(X, Height, 0), roll: Tilt)) mesh.AddBox(new(1.3f, .12f, 2.9f), edgeRadius: .05f);
        mesh.Paint = Palette.Sky;
        for (int i = 0; i < PanelCount; i++)
            using (mesh.PushTransform(new Vector3(X, Height + .05f, (i - PanelCount / 2) * .92f), roll: Tilt))
                mesh.AddBox(new(1.1f, .1f, .78f), edgeRadius: .03f, steps: 1);
    }
}
