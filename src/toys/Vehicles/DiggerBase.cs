using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of the base of diggers and cranes: caterpillar tracks, and a rotating cab beside the arm.</summary>
static class DiggerBase
{
    const float FloorHeight = 1.45f;

    // Z coordinate of the cab, which is beside the arm of the machine.
    const float CabZ = .32f;
    public static readonly Socket DriverSeat = new(SocketKind.Seat, new(-.1f, .55f, .3f), ParentJoint: Joint.Turret);

    public static RiggedModel CreateBase(Colour body, float counterweightLength)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddCaterpillarTracks(halfWidth: 2.3f);
        model.AddBone(Joint.Body, Joint.Root, new(0, FloorHeight, 0));
        model.AddBone(Joint.Turret, Joint.Body, default);
        model.AddPart(Joint.Turret, SideViewModel.Create(mesh =>
        {
            DrawEngine(mesh);
            DrawCab(mesh);
            mesh.AddBeacon(x: -.4f, y: 3.3f, CabZ, Palette.Carrot);
            mesh.Paint = LampPaint;
            mesh.AddLampDome(new(1.34f, .75f, .85f), radius: .2f, thickness: .1f);
        }));
        return model;

        void DrawEngine(MeshBuilder mesh)
        {
            float back = -1.9f - counterweightLength;
            mesh.Paint = DarkColour;
            mesh.AddRevolved(segments: 22, edgeRadius: .05f, new(1, -.3f), new(1, .05f), new(0, .05f));
            mesh.Paint = body;
            mesh.AddSideProfile(width: 3, cornerRadius: .25f, edgeRadius: .16f,
                new(back, .05f), new(1.3f, .05f), new(1.3f, .4f), new(back, .4f));
            mesh.AddSideProfile(width: 2.9f, cornerRadius: .35f, edgeRadius: .25f,
                new(back - .1f, .3f), new(-.75f, .3f), new(-.75f, 1.85f), new(back, 1.6f));
            mesh.Paint = DarkColour;
            mesh.AddPole(radius: .13f, bottom: 1.5f, top: 2.4f, segments: 9, x: -1.4f, z: -.9f);
        }

        void DrawCab(MeshBuilder mesh)
        {
            const float BackX = -.85f, Top = 3.1f;
            Vector2[] corners = [new(BackX, .2f), new(1.25f, .2f), new(1.25f, 1.2f), new(.95f, Top), new(BackX, Top)];
            var wall = mesh.RoundedOutline(radius: .2f, corners);
            var window = mesh.RoundedOutline(radius: .18f, new(-.6f, 1.05f), new(1.02f, 1.05f), new(.75f, 2.8f), new(-.6f, 2.8f));
            using var _ = mesh.PushTransform(0, 0, CabZ);
            mesh.Paint = body;
            mesh.AddSidePanels(width: 2.05f, thickness: .17f, edgeRadius: .07f, wall, window);
            mesh.Paint = Palette.Milk;
            mesh.AddSideProfile(width: 2.15f, cornerRadius: .16f, edgeRadius: .12f,
                new(-1, 3.02f), new(1.1f, 3.02f), new(.95f, 3.32f), new(-.95f, 3.32f));
        }
    }

    public static void AddHinge(this MeshBuilder mesh, float width)
    {
        mesh.Paint = MetalColour;
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddCentredDisc(radius: .2f, halfThickness: width / 2, edgeRadius: .05f, segments: 16);
    }
}
