using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the assistance dog model, which wears a harness with a handle.</summary>
static class AssistanceDog
{
    internal static readonly Quadruped Plan = Dog.Plan with
    {
        TailTipColour = null,
        BodyColour = new(0xE8C888),
        BellyColour = null,
        FootColour = null,
        Pattern =
        [
            new(Sdf.Box(Unbounded, Unbounded, .24f, cornerRadius: .02f), Palette.Poppy),
            new(Sdf.Box(Unbounded, Unbounded, .05f, cornerRadius: .02f), Palette.Honey),
        ],
        Head = Dog.Plan.Head with { MuzzleColour = null },
        Extras = [new(Joint.Body, DrawHarnessHandle)],
    };

    static void DrawHarnessHandle(MeshBuilder mesh)
    {
        mesh.Paint = Ink;
        mesh.AddTube(radius: .05f, segments: 6, new(.34f, .4f, .02f), new(.3f, .92f, -.34f), new(-.3f, .92f, -.34f), new(-.34f, .4f, .02f));
    }
}
