using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the llama model, with bells on its collar.</summary>
static class Llama
{
    static readonly Shape fleece = CreateWool(new(.68f, .64f, .82f), 26, .3f);
    static readonly Shape woollyCap = CreateWool(new(.62f, .42f, .58f), 7, .34f).At(0, .8f, -.06f);

    static readonly Colour woolColour = new(0xF0DCC0);

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.52f, .52f, .68f),
        LegLength = .58f,
        LegThickness = .17f,
        NeckLength = .95f,
        NeckAngle = 12,
        NeckThickness = .74f,
        BodyColour = woolColour,
        FootColour = new(0xC9A27C),
        Head = new()
        {
            Size = .5f,
            SnoutSize = new(.48f, .42f, .52f),
            SnoutDrop = .3f,
            MuzzleColour = Snow,
            CheekColour = Rose,
            NoseColour = new(0x8A5A50),
            EyeSize = .21f,
            Ear = Ear.Long with { TipOffset = default },
            EarSize = .52f,
        },
        Extras =
        [
            new(Joint.Body, fleece, woolColour),
            new(Joint.Head, woollyCap, woolColour),
            new(Joint.Neck, DrawCollarWithBells),
        ],
    };

    static void DrawCollarWithBells(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .34f, .07f), pitch: 12);
        mesh.SetPaint(Palette.Poppy).AddCollar(innerRadius: .36f, innerHalfHeight: .07f, outerHalfHeight: .06f);
        foreach (var (i, direction) in Angle.Directions(8).Index())
        {
            mesh.Paint = new[] { Palette.Honey, Palette.Lagoon, Palette.Blossom }[i % 3];
            mesh.AddSphere(direction.AtRadius(.46f, -.09f), radius: .085f, detail: 2);
        }
    }
}
