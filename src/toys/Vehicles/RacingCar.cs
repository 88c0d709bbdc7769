using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a racing car with one seat.</summary>
sealed class RacingCar(Colour body, Colour stripe)
{
    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawBody(mesh);
            DrawStripe(mesh);
            DrawFrontSpoiler(mesh);
            DrawRearSpoiler(mesh);
            DrawCockpit(mesh);
            mesh.DrawOnBothSides(x: -.3f, y: .8f, width: 2.52f, DrawStarPlate);
        });
        AddAxle(Joint.WheelFrontRight, sideOffset: 1.3f, forwardOffset: 2.15f, radius: .66f, thickness: .6f);
        AddAxle(Joint.WheelBackRight, sideOffset: 1.4f, forwardOffset: -2.1f, radius: .85f, thickness: .8f);
        return new()
        {
            Name = "Racing car",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateSeatSocket(-.35f, height: .85f)],
        };

        void AddAxle(Joint rightWheel, float sideOffset, float forwardOffset, float radius, float thickness) =>
            model.AddWheels(rightWheel, sideOffset, forwardOffset, radius, Model.Create(mesh => mesh.AddWheel(radius, thickness, stripe)));
    }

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

    void DrawStripe(MeshBuilder mesh)
    {
        mesh.Paint = stripe;
        mesh.AddSideProfile(width: .5f, cornerRadius: .12f, edgeRadius: .05f,
            new(1.1f, 1.1f), new(3.3f, .6f), new(3.3f, .8f), new(2, 1.26f), new(1.1f, 1.47f));
    }

    void DrawFrontSpoiler(MeshBuilder mesh)
    {
        const float X = 3.3f;
        mesh.Paint = stripe;
        mesh.AddBox(X, .42f, 0, size: new(.8f, .16f, 3.1f), edgeRadius: .07f);
        mesh.ForBothSides(1.5f, z => mesh.AddBox(X, .55f, z, size: new(.85f, .5f, .14f), edgeRadius: .06f, steps: 1));
    }

    // Draws the rear spoiler of a racing car on its two supports.
    void DrawRearSpoiler(MeshBuilder mesh)
    {
        const float X = -2.8f;
        mesh.Paint = stripe;
        mesh.AddBox(X, 2.3f, 0, size: new(.85f, .16f, 3), edgeRadius: .07f);
        mesh.ForBothSides(1.5f, z => mesh.AddBox(X, 2.15f, z, size: new(1, .7f, .16f), edgeRadius: .07f));
        mesh.Paint = DarkColour;
        mesh.ForBothSides(.5f, z => mesh.AddStandingBox(-2.6f, 1, z, size: new(.3f, 1.3f, .14f), edgeRadius: .05f, steps: 1));
    }

    // Draws the cockpit of a racing car, in which the driver sits low.
    static void DrawCockpit(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        mesh.AddBox(-.1f, 1.48f, 0, size: new(1.9f, .1f, 1.35f), edgeRadius: .05f);
        mesh.AddTiltedSteeringWheel(x: .7f, y: 1.75f, lean: 55);
    }
}
