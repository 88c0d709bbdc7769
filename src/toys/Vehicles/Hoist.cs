using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.DiggerBase;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a construction machine with a load on a rope, such as a crane or a wrecking ball.</summary>
/// <param name="hold">Position of the socket for other objects, relative to the lower end of the rope.</param>
sealed class Hoist(string name, Colour body, Colour arm, Clip work, Action<MeshBuilder> drawLoad, Vector3 hold)
{
    public Toy Create()
    {
        Vector3 ropeEnd = new(0, -3.3f, 0);
        var model = CreateBase(body, counterweightLength: .55f);
        var tip = new Vector2(3.3f, 5.2f);
        model.AddSideViewPart(Joint.Boom, new(1, .5f, .9f), mesh => DrawCraneBoom(mesh, tip), Joint.Turret);
        model.AddSideViewPart(Joint.Stick, new(0, tip.Y, tip.X + .1f), mesh =>
        {
            mesh.Paint = DarkColour;
            mesh.AddTube(radius: .05f, segments: 6, default, ropeEnd);
            mesh.DrawAt(ropeEnd, drawLoad);
        }, Joint.Boom);
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(work),
            Sockets = [DriverSeat, Socket.Hold("Hook", ropeEnd + hold, Joint.Stick)],
        };
    }

    // Draws the boom of a crane, which consists of two rails that converge towards the tip, with struts between them.
    void DrawCraneBoom(MeshBuilder mesh, Vector2 tip)
    {
        const int StrutCount = 7;
        Vector2 direction = Vector2.Normalize(tip);
        Vector2 normal = new(-direction.Y, direction.X);
        mesh.Paint = arm;
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(radius: .14f, segments: 8, GetRailPoint(0, side), GetRailPoint(1, side));
        for (int i = 0; i < StrutCount; i++)
        {
            float side = i % 2 == 0 ? -1 : 1;
            Vector3 start = GetRailPoint((i + .2f) / StrutCount, side);
            Vector3 end = GetRailPoint((i + 1.2f) / StrutCount, -side);
            mesh.AddTube(radius: .08f, segments: 6, start, end);
        }
        mesh.AddHinge(width: .8f);
        DrawPulley(mesh, tip);

        // Returns a point on one of the two rails. progress: 0 at the foot of the boom, 1 at its tip.
        Vector3 GetRailPoint(float progress, float side) => new(tip * progress + normal * side * (.42f - .2f * progress), 0);
    }

    static void DrawPulley(MeshBuilder mesh, Vector2 position)
    {
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(new Vector3(position, 0), pitch: 90))
            mesh.AddCentredDisc(radius: .36f, halfThickness: .16f, edgeRadius: .06f, segments: 20);
    }
}
