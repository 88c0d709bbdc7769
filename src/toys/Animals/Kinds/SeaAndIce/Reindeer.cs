using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the reindeer model, with a bell on its collar.</summary>
static class Reindeer
{
    static readonly Shape chestFur = CreateWool(new(.46f, .3f, .42f), 9, .2f).At(0, .1f, .16f);

    internal static readonly Quadruped Plan = Deer.Plan with
    {
        Body = new(.54f, .54f, .78f),
        LegLength = .62f,
        LegThickness = .2f,
        NeckLength = .3f,
        BodyColour = new(0x8E6248),
        Pattern = [],
        Head = Deer.Plan.Head with { Size = .66f, NoseColour = new(0x4A2F24), EarSize = .95f },
        Extras = [.. Deer.Plan.Extras, new(Joint.Neck, chestFur, Cream), new(Joint.Neck, DrawCollarWithBell)],
    };

    static void DrawCollarWithBell(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .32f, .12f), pitch: 24);
        mesh.SetPaint(Palette.Poppy).AddCollar(innerRadius: .28f, innerHalfHeight: .06f, outerHalfHeight: .05f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, -.08f, .4f), radius: .1f, detail: 3);
    }
}
