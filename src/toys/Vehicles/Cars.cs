using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of cars with two seats, which are one behind the other so that both figures are visible.</summary>
static class Cars
{
    const float Width = 2.6f;
    const float BeltHeight = 1.85f;

    static readonly Socket[] seats = [CreateSeatSocket(.15f, height: 1.1f), CreateSeatSocket(-1.4f, height: 1.1f, name: "Back seat")];

    public static Toy CreateCar(string name, Colour body, Colour roof, Colour rims, Action<MeshBuilder>? extras = null)
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawUnderbody(mesh, body);
            DrawCabin(mesh, roof);
            mesh.AddFrontEnd(3.02f, height: 1.35f, sideOffset: .85f, Palette.Milk, bumperHeight: .78f);
            mesh.AddTailLamps(-3.02f, 1.4f, sideOffset: .9f);
            mesh.AddBumper(-3, .78f, width: 2.5f, Palette.Milk);
            mesh.AddDoorHandles(-.35f, 1.62f, Width + .08f);
            extras?.Invoke(mesh);
        });
        model.AddAxles(sideOffset: 1.12f, radius: .7f, thickness: .52f, rims, 1.95f, -1.95f);
        return new() { Name = name, RiggedModel = model, IdleClip = RideClips.Chugging, Sockets = seats };
    }

    public static Toy CreatePoliceCar() => CreateCar("Police car", Palette.Milk, Palette.Ocean, Palette.Honey, mesh =>
    {
        mesh.Paint = Palette.Ocean;
        mesh.AddSidePanels(Width + .06f, thickness: .1f, edgeRadius: .04f,
            mesh.CreateRoundedRectangle(radius: .1f, -1.05f, 1.02f, 1.05f, 1.72f));
        mesh.DrawOnBothSides(0, 1.37f, Width + .1f, mesh =>
        {
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .34f), thickness: .1f, edgeRadius: .04f);
        });
        mesh.AddBeacon(-.6f, 4.02f, -.5f, Palette.Ocean);
        mesh.AddBeacon(-.6f, 4.02f, .5f, Palette.Poppy);
    });

    public static Toy CreateTaxi() => CreateCar("Taxi", Palette.Honey, Palette.Honey, Palette.Milk, mesh =>
    {
        for (int i = 0; i < 10; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Night : Palette.Milk;
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddBox((i - 4.5f) * .22f, 1.5f, side * (Width / 2 + .01f), new(.22f, .22f, .08f), edgeRadius: .02f, steps: 1);
        }
        mesh.Paint = Palette.Milk.WithGlow(1);
        mesh.AddStandingBox(-.6f, 4, 0, new(.5f, .42f, 1.2f), edgeRadius: .14f);
    });

    public static Toy CreateRacingCar(Colour body, Colour stripe)
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawBody(mesh);
            DrawStripeAndSpoilers(mesh);
            DrawCockpit(mesh);
            mesh.DrawOnBothSides(-.3f, .8f, width: 2.52f, DrawStarPlate);
        });
        var rear = Model.Create(mesh => mesh.AddWheel(radius: .85f, thickness: .8f, stripe));
        model.AddWheels(Joint.WheelFrontRight, sideOffset: 1.3f, forwardOffset: 2.15f, radius: .66f,
            Model.Create(mesh => mesh.AddWheel(radius: .66f, thickness: .6f, stripe)));
        model.AddWheels(Joint.WheelBackRight, sideOffset: 1.4f, forwardOffset: -2.1f, radius: .85f, rear);
        return new()
        {
            Name = "Racing car",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateSeatSocket(-.35f, height: .85f)],
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = body;
            mesh.AddSideProfile(width: 1.7f, cornerRadius: .3f, edgeRadius: .28f,
                new(-2.9f, .5f), new(3.5f, .42f), new(3.6f, .7f), new(2, 1.2f), new(.9f, 1.45f), new(-1.6f, 1.5f), new(-2.9f, 1.2f));
            mesh.AddSideProfile(width: 2.5f, cornerRadius: .25f, edgeRadius: .22f,
                new(-1.4f, .45f), new(1f, .45f), new(.7f, 1.05f), new(-1.4f, 1.1f));
            // Draw the headrest behind the driver.
            mesh.AddSideProfile(width: 1.3f, cornerRadius: .35f, edgeRadius: .3f,
                new(-2.7f, 1.2f), new(-1.05f, 1.2f), new(-1.05f, 2.5f), new(-1.5f, 2.5f));
        }

        void DrawStarPlate(MeshBuilder mesh) =>
            mesh.AddSymbolPlate(.4f, Palette.Milk, stripe, static (mesh, radius) => Symbols.CreateStar(mesh, radius * 1.1f));

        void DrawStripeAndSpoilers(MeshBuilder mesh)
        {
            mesh.Paint = stripe;
            mesh.AddSideProfile(width: .5f, cornerRadius: .12f, edgeRadius: .05f,
                new(1.1f, 1.1f), new(3.3f, .6f), new(3.3f, .8f), new(2, 1.26f), new(1.1f, 1.47f));
            mesh.AddBox(3.3f, .42f, 0, new(.8f, .16f, 3.1f), edgeRadius: .07f);
            foreach (float z in stackalloc[] { -1.5f, 1.5f })
            {
                mesh.AddBox(3.3f, .55f, z, new(.85f, .5f, .14f), edgeRadius: .06f, steps: 1);
                mesh.AddBox(-2.8f, 2.15f, z, new(1, .7f, .16f), edgeRadius: .07f);
            }
            mesh.AddBox(-2.8f, 2.3f, 0, new(.85f, .16f, 3), edgeRadius: .07f);
        }

        void DrawCockpit(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            foreach (float z in stackalloc[] { -.5f, .5f })
                mesh.AddStandingBox(-2.6f, 1, z, new(.3f, 1.3f, .14f), edgeRadius: .05f, steps: 1);
            // Draw the cockpit, in which the driver sits low.
            mesh.AddBox(-.1f, 1.48f, 0, new(1.9f, .1f, 1.35f), edgeRadius: .05f);
            mesh.AddTiltedSteeringWheel(.7f, 1.75f, lean: 55);
        }
    }

    static void DrawUnderbody(MeshBuilder mesh, Colour body)
    {
        mesh.Paint = body;
        mesh.AddExtruded(mesh.CreateBodyOutline(cornerRadius: .3f, .55f, archRadius: .86f, [-1.95f, 1.95f], new(-3.05f, 1.1f), new(-2.9f,
            1.78f), new(-2.2f, BeltHeight), new(1.1f, BeltHeight), new(2.6f, 1.7f), new(3.05f, 1.2f)), Width, edgeRadius: .24f);
        mesh.Paint = DarkColour;
        mesh.AddBox(-.6f, BeltHeight, 0, new(2.9f, .06f, Width - .55f), edgeRadius: .03f, steps: 1);
        mesh.AddTiltedSteeringWheel(.85f, 2.05f);
    }

    static void DrawCabin(MeshBuilder mesh, Colour roof)
    {
        mesh.Paint = roof;
        var wall = mesh.RoundedOutline(.2f, new(-2.4f, BeltHeight - .12f), new(1.4f, BeltHeight - .12f), new(.65f, 3.72f), new(-2, 3.72f));
        var back = mesh.RoundedOutline(.18f, new(-2, 2.1f), new(-.72f, 2.1f), new(-.72f, 3.42f), new(-1.78f, 3.42f));
        var front = mesh.RoundedOutline(.18f, new(-.45f, 2.1f), new(.95f, 2.1f), new(.45f, 3.42f), new(-.45f, 3.42f));
        mesh.AddSidePanels(Width - .2f, thickness: .18f, edgeRadius: .07f, wall, back, front);
        mesh.AddSideProfile(Width - .1f, cornerRadius: .25f, edgeRadius: .18f,
            new(-2.15f, 3.6f), new(.8f, 3.6f), new(.5f, 4.02f), new(-1.85f, 4.02f));
    }
}
