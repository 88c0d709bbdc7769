using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the hedgehog model.</summary>
static class Hedgehog
{
    static readonly Colour skinColour = new(0x8A5E42);
    static readonly Colour quillColour = new(0xA87A58);

    static readonly Shape darkBack = Sdf.Ellipsoid(.54f, .5f, .6f).At(0, .08f, -.08f);
    static readonly Quills backQuills = new(new(.52f, .56f, .62f), Count: 110, Length: .19f, quillColour);

    static readonly Shape darkHead = Sdf.Ellipsoid(1.02f, .86f, .8f).At(0, .3f, -.34f);
    static readonly Quills headQuills = new(new(1.0f, 1.12f, .74f), Count: 64, Length: .3f, quillColour, Thickness: .15f);

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.46f, .42f, .52f),
        LegLength = .1f,
        LegThickness = .12f,
        Tail = TailShape.Knob,
        BodyColour = new(0xE8C49A),
        FootColour = new(0xC9986A),
        Head = new()
        {
            Size = .5f,
            SnoutSize = new(.36f, .3f, .52f),
            SnoutDrop = .24f,
            CheekColour = Pink,
            EyeSize = .2f,
            Ear = Ear.Small,
            EarSize = 1.1f,
            InnerEarColour = Pink,
        },
        Extras =
        [
            new(Joint.Body, darkBack, skinColour),
            new(Joint.Body, backQuills.Draw),
            new(Joint.Head, darkHead, skinColour),
            new(Joint.Head, headQuills.Draw),
        ],
    };
}
