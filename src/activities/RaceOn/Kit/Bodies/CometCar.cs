using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;
using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>3D model of a classic red racing car body with a rear wing.</summary>
static class CometCar
{
    public static Model Create()
    {
        var shape = Sdf.Capsule(new(0, .55f, -1.9f), new(0, .4f, 2.3f), radius: .98f, endRadius: .5f);
        var stripe = new PaintRegion(Sdf.Box(.28f, BeyondBody, BeyondBody, cornerRadius: .05f), Palette.Milk.WithGloss(1));
        return CreateBody(shape, Palette.Poppy, Palette.Cocoa, AddCometDetails, stripe);
    }

    static void AddCometDetails(MeshBuilder mesh)
    {
        AddWindscreen(mesh, x: .72f, y: .78f, Palette.Milk);
        // Front spoiler.
        mesh.SetPaint(Palette.Milk).AddStandingBox(2.75f, -.02f, 0, new(.62f, .16f, 2.5f), edgeRadius: .08f);
        AddRearWing(mesh, x: -2.55f, y: 1.15f, Palette.Milk);
        mesh.SetPaint(Steel);
        mesh.ForBothSides(.98f, z => AddExhaustPipes(mesh, z));
        mesh.DrawOnBothSides(x: -1.62f, y: .6f, width: 1.98f, DrawStarSign);
    }

    static void AddExhaustPipes(MeshBuilder mesh, float z)
    {
        for (int i = 0; i < 3; i++)
        {
            float offset = i * .32f;
            mesh.AddTube(radius: .09f, segments: 8, new(1 - offset, .6f, z * .8f), new(.85f - offset, .56f, z * 1.02f),
                new(.3f - offset, .54f, z * 1.04f));
        }
    }

    static void DrawStarSign(MeshBuilder sign)
    {
        sign.SetPaint(Palette.Milk).AddUprightDisc(radius: .42f, thickness: .06f);
        using (sign.PushTransform(0, 0, -.08f))
            sign.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateStar(sign, radius: .32f), thickness: .08f, edgeRadius: .03f);
    }
}
