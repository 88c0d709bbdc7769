using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.DiggerBase;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a digger on caterpillar tracks, with a bucket at the end of its arm.</summary>
sealed class Digger(Colour body, Colour arm)
{
    public Toy Create()
    {
        var model = CreateBase(body, counterweightLength: 0);
        model.AddSideViewPart(Joint.Boom, new(1.05f, .75f, 1), DrawBoom, Joint.Turret);
        model.AddSideViewPart(Joint.Stick, new(0, 2.6f, 2.85f), DrawStick, Joint.Boom);
        model.AddSideViewPart(Joint.Scoop, new(0, -1.85f, .28f), DrawScoop, Joint.Stick);
        return new()
        {
            Name = "Digger",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(WorkClips.DiggerDigging),
            Sockets = [DriverSeat, Socket.Hold("Scoop", new(0, -.95f, -.35f), Joint.Scoop)],
        };
    }

    void DrawBoom(MeshBuilder mesh)
    {
        mesh.Paint = arm;
        mesh.AddSideProfile(width: .5f, cornerRadius: .2f, edgeRadius: .12f,
            new(-.3f, -.3f), new(.3f, -.3f), new(1.2f, 2.05f), new(3.05f, 2.35f), new(3.05f, 2.85f), new(.85f, 2.65f));
        mesh.AddHinge(width: .7f);
        mesh.Paint = MetalColour;
        mesh.AddTube(radius: .1f, segments: 8, new(.75f, .35f, 0), new(2, 2.2f, 0));
    }

    void DrawStick(MeshBuilder mesh)
    {
        mesh.Paint = arm;
        mesh.AddSideProfile(width: .42f, cornerRadius: .18f, edgeRadius: .1f,
            new(-.5f, .4f), new(.25f, .25f), new(.45f, -1.9f), new(.12f, -1.95f), new(-.25f, -.1f));
        mesh.AddHinge(width: .64f);
    }

    void DrawScoop(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour.Mix(Palette.Night, .25f);
        var side = mesh.RoundedOutline(radius: .2f,
            new(.15f, .1f), new(.3f, -.6f), new(-.15f, -1.15f), new(-.95f, -1.05f), new(-.3f, .05f));
        mesh.AddSidePanels(width: 1.35f, thickness: .14f, edgeRadius: .06f, side);
        mesh.AddSideProfile(width: 1.3f, cornerRadius: .1f, edgeRadius: .06f, new(.1f, .12f), new(.32f, -.6f), new(-.12f, -1.2f),
            new(-.95f, -1.08f), new(-.92f, -.95f), new(-.2f, -1), new(.12f, -.55f), new(-.1f, .1f));
        mesh.AddHinge(width: .6f);
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(new Vector3(-1.08f, -1.02f, (i - 1.5f) * .36f), roll: 10))
                mesh.AddBox(new(.3f, .13f, .16f), edgeRadius: .05f, steps: 1);
    }
}
