using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a crane with a hook on a rope. To swing the rope, rotate <see cref="Joint.Stick"/>.</summary>
sealed class Crane(Colour body, Colour arm)
{
    public Toy Create() =>
        new Hoist("Crane", body, arm, WorkClips.CraneHoisting, DrawHook, hold: new(0, -1.3f, 0)).Create();

    static void DrawHook(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddBox(0, -.35f, 0, size: new(.6f, .55f, .5f), edgeRadius: .15f);
        mesh.Paint = MetalColour;
        mesh.AddTube(radius: .09f, segments: 8,
            new(0, -.6f, 0), new(.05f, -.85f, 0), new(.32f, -1, 0), new(.3f, -1.32f, 0), new(0, -1.42f, 0), new(-.25f, -1.25f, 0));
    }
}
