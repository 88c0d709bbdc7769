using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Extension methods that add lamps and bumpers to the mesh of a vehicle.</summary>
public static class VehicleLamps
{
    /// <summary>Adds the front of a vehicle to the mesh: two round headlights, a grille and a bumper.</summary>
    public static void AddFrontEnd(this MeshBuilder mesh, float x, float height, float sideOffset, Colour bumper, float bumperHeight = .7f,
        float lampSize = .26f)
    {
        mesh.ForBothSides(sideOffset, side => mesh.AddHeadlamp(new(x, height, side), lampSize));
        if (mesh.Level != DetailLevel.Far) mesh.AddGrille(new(x - .06f, height, 0), sideOffset, lampSize);
        mesh.AddBumper(x, bumperHeight, 2 * sideOffset + 1, bumper);
    }

    static void AddHeadlamp(this MeshBuilder mesh, Vector3 position, float radius)
    {
        // Size of a headlight's rim, relative to the lamp.
        const float RimScale = 1.3f;
        mesh.Paint = MetalColour.Mix(Palette.Night, .3f);
        if (mesh.Level != DetailLevel.Far)
            mesh.AddLampDome(position with { X = position.X - .08f }, radius * RimScale, thickness: .1f);
        mesh.Paint = LampPaint;
        mesh.AddLampDome(position, radius, thickness: .14f);
    }

    /// <summary>Adds the grille between the headlights of a vehicle.</summary>
    static void AddGrille(this MeshBuilder mesh, Vector3 position, float lampOffset, float lampRadius)
    {
        // Part of the width that both headlights and the gaps beside them take up, in lamp radii.
        const float WidthOfLamps = 4.2f;
        mesh.Paint = DarkColour;
        Vector3 size = new(.14f, lampRadius * .9f, 2 * lampOffset - lampRadius * WidthOfLamps);
        mesh.AddBox(position.X, position.Y, position.Z, size, edgeRadius: .06f, steps: 1);
    }

    /// <summary>Adds a shallow dome that faces forward to the mesh, for example as a headlight.</summary>
    public static void AddLampDome(this MeshBuilder mesh, Vector3 position, float radius, float thickness)
    {
        using (mesh.PushTransform(position, roll: -90))
            mesh.AddRevolved(segments: 20,
                Outline.SmoothOpen(new(radius, -thickness), new(radius * .88f, thickness * .55f), new(0, thickness)));
    }

    public static void AddBumper(this MeshBuilder mesh, float x, float y, float width, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddBox(x, y, 0, size: new(.3f, .34f, width), edgeRadius: .14f, mesh.Level == DetailLevel.Near ? 2 : 1);
    }

    public static void AddTailLamps(this MeshBuilder mesh, float x, float y, float sideOffset)
    {
        mesh.Paint = Palette.Poppy.WithGlow(.8f, coloured: true);
        mesh.ForBothSides(sideOffset, side => mesh.AddBox(x, y, side, size: new(.12f, .34f, .3f), edgeRadius: .06f, steps: 1));
    }

    /// <summary>Adds two beacons (warning lights) side by side to the roof of a vehicle.</summary>
    internal static void AddBeaconPair(this MeshBuilder mesh, float x, float y, float sideOffset, Colour colour, float size = .26f)
    {
        mesh.ForBothSides(sideOffset, z => mesh.AddBeacon(x, y, z, colour, size));
    }

    /// <summary>Adds a beacon (warning light) to the mesh of a vehicle.</summary>
    public static void AddBeacon(this MeshBuilder mesh, float x, float y, float z, Colour colour, float size = .26f)
    {
        mesh.Paint = DarkColour;
        if (mesh.Level == DetailLevel.Near)
            mesh.AddRevolved(new(x, y, z), segments: 16, Outline.SmoothOpen(new(size * 1.25f, 0), new(size * 1.2f, .1f), new(0, .12f)));
        mesh.Paint = colour.WithGlow(1, coloured: true);
        mesh.AddRevolved(new(x, y + .08f, z), segments: 16,
            Outline.SmoothOpen(new(size, 0), new(size * .95f, size * .9f), new(size * .6f, size * 1.4f), new(0, size * 1.5f)));
    }
}
