using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

static class WoodlandAnimals
{
    static readonly Colour cream = AnimalColours.Cream, ink = AnimalColours.Ink, snow = AnimalColours.Snow, bark = AnimalColours.Bark,
        pink = new(0xE8808E);

    static readonly Shape shovels = Sdf.Join(.06f, Sdf.Capsule(new(.40f, .74f, -.06f), new(.92f, .98f, -.10f), .13f, .14f),
            Sdf.Ellipsoid(.50f, .30f, .2f).Rotated(z: 24).At(1.20f, 1.20f, -.10f),
            Sdf.Capsule(new(.92f, 1.2f, -.1f), new(.90f, 1.62f, -.06f), .10f, .07f),
            Sdf.Capsule(new(1.2f, 1.3f, -.1f), new(1.26f, 1.76f, -.06f), .10f, .07f),
            Sdf.Capsule(new(1.46f, 1.3f, -.1f), new(1.62f, 1.70f, -.06f), .10f, .07f)).Mirrored();

    static Add[] Antlers(Colour colour) =>
    [
        AnimalParts.Horns(colour, .12f, .08f, new(.32f, .70f, -.06f), new(.60f, 1.16f, -.20f), new(.66f, 1.52f, -.14f),
            new(.56f, 1.84f, -.02f)),
        AnimalParts.Horns(colour, .10f, .07f, new(.58f, 1.14f, -.20f), new(.86f, 1.34f, -.14f), new(.94f, 1.56f, -.06f)),
    ];

    internal static readonly Quadruped
        Fox = new()
        {
            Body = new(.44f, .42f, .64f), Legs = .38f, LegThick = .16f, Fur = new(0xE07A2E), Belly = snow, Feet = ink,
            Tail = TailShape.Bushy, TailTip = snow,
            Head = new()
            {
                Size = .68f, Snout = new(.40f, .28f, .50f), SnoutDrop = .34f, Muzzle = snow, Ear = Ear.Pointed, EarSize = 1.1f,
                Inside = ink,
                Pattern = [new(Sdf.Ball(.46f).At(.60f, -.52f, .52f).Mirrored(), snow)],
            },
        },
        Wolf = Fox with
        {
            Body = new(.50f, .48f, .72f), Legs = .50f, LegThick = .19f, Fur = new(0x8A90A0), Feet = null, TailTip = null,
            Head = Fox.Head with { Size = .72f, Inside = AnimalColours.Rose, Snout = new(.44f, .32f, .52f) },
        },
        Deer = new()
        {
            Body = new(.48f, .48f, .70f), Legs = .74f, LegThick = .18f, Neck = .36f, NeckLean = 26, Fur = new(0xB87840), Belly = cream,
            Feet = bark, Tail = TailShape.Cotton, TailTip = cream,
            Pattern = [new(Patterns.Dots(new(.32f, .36f, -.02f, .10f), new(.40f, .24f, -.34f, .10f), new(.38f, .26f, .25f, .09f),
                new(.20f, .44f, -.44f, .09f)).Mirrored(), cream)],
            Head = new() { Size = .62f, Snout = new(.42f, .34f, .46f), SnoutDrop = .34f, Muzzle = cream, Ear = Ear.Leaf, EarSize = 1.1f,
                Eye = .2f },
            More = Antlers(cream),
        },
        Moose = Deer with
        {
            Body = new(.62f, .62f, .86f), Legs = .84f, LegThick = .21f, Neck = .30f, NeckLean = 42, Fur = new(0x7A5238), Belly = null,
            Pattern = [],
            Head = Deer.Head with
            {
                Size = .70f, Snout = new(.50f, .44f, .64f), SnoutDrop = .46f, Muzzle = new(0xA87C58), NoseColour = new(0x54382A),
                Nose = Nose.Holes, EarSize = .85f,
            },
            More = [new(Joint.Head, shovels, cream)],
        },
        Hedgehog = new()
        {
            Body = new(.46f, .42f, .52f), Legs = .10f, LegThick = .12f, Fur = new(0xE8C49A), Feet = new(0xC9986A),
            Tail = new(Sdf.Ball(.05f), _ => 1),
            Head = new()
            {
                Size = .50f, Snout = new(.36f, .30f, .52f), SnoutDrop = .24f, Ear = Ear.Small, EarSize = 1.1f, Inside = pink, Cheeks = pink,
                Eye = .2f,
            },
            More =
            [
                new(Joint.Body, Sdf.Ellipsoid(.54f, .50f, .60f).At(0, .08f, -.08f), new Colour(0x8A5E42)),
                new(Joint.Body, AnimalParts.Quills(new(.52f, .56f, .62f), 110, .19f, new Colour(0xA87A58))),
                new(Joint.Head, Sdf.Ellipsoid(1.02f, .86f, .80f).At(0, .30f, -.34f), new Colour(0x8A5E42)),
                new(Joint.Head, AnimalParts.Quills(new(1.0f, 1.12f, .74f), 64, .30f, new Colour(0xA87A58), .15f)),
            ],
        },
        Badger = new()
        {
            Body = new(.50f, .46f, .66f), Legs = .24f, LegThick = .18f, Fur = new(0x8E8C94), Belly = ink, Feet = ink, Tail = TailShape.Stub,
            Head = new()
            {
                Size = .64f, Snout = new(.38f, .30f, .50f), SnoutDrop = .30f, Ear = Ear.Small, EarSize = 1.1f, Inside = snow,
                Pattern = [new(Sdf.HalfSpace(Vector3.UnitZ, 9), snow), new(Sdf.Block(.21f, 9, 9, .1f).At(.54f, 0, 0).Mirrored(),
                    new Colour(0x57535F))],
            },
        },
        Skunk = Fox with
        {
            Fur = ink, Belly = null, Feet = null, Tail = TailShape.Bushy with { Tip = Sdf.Block(.14f, 9, 9, .1f) }, TailTip = snow,
            Pattern = [new(Sdf.Block(.15f, 1, 9, .1f).At(0, 1, 0), snow)],
            Head = Fox.Head with
            {
                Muzzle = null, Ear = Ear.Small, Snout = new(.34f, .26f, .40f), NoseColour = pink, Eye = .2f,
                Pattern = [new(Sdf.Block(.15f, 1, 9, .1f).At(0, .95f, 0), snow)],
            },
        },
        Raccoon = Fox with
        {
            Fur = new(0x9A96A0), Belly = cream, Feet = ink, Tail = TailShape.Ringed, TailTip = ink,
            Head = Fox.Head with
            {
                Muzzle = snow, Snout = new(.38f, .28f, .40f), Ear = Ear.Round, EarSize = .85f, Inside = cream,
                Pattern = [new(Sdf.Ball(.62f).At(.40f, .24f, .66f).Mirrored(), snow),
                    new(Sdf.Ellipsoid(.42f, .26f, .7f).Rotated(z: -16).At(.54f, .04f, .70f).Mirrored(), new Colour(0x4E4656))],
            },
        },
        Frog = new()
        {
            Body = new(.46f, .34f, .44f), Legs = .16f, LegThick = .12f, Haunch = .27f, Fur = new(0x6DBE45), Belly = new(0xE4F0A8),
            Feet = new(0x4F9C36),
            Tail = new(Sdf.Ball(.05f), _ => 1),
            Head = new()
            {
                Size = .54f, Skull = new(1.16f, .78f, .92f), Snout = default, SnoutDrop = .0f, Smile = 2.2f, Nose = Nose.None, Eye = .24f,
                EyeFrom = new(.58f, .64f, .24f),
                EyeWay = new(.22f, .16f, 1), More = Sdf.Ball(.36f).At(.58f, .62f, .20f).Mirrored(), Cheeks = new(0xF0A070),
                Pattern = [new(Sdf.HalfSpace(Vector3.UnitY, -.34f), new Colour(0xE4F0A8).Shine(.3f))],
            },
        };

    internal static readonly Biped
        Bear = new()
        {
            Body = new(.78f, .84f, .70f), Legs = .34f, LegThick = .30f, Arms = .76f, ArmThick = .23f, Fur = new(0x9A6238),
            Belly = new(0xE0B27C),
            Head = new()
            {
                Size = .86f, Snout = new(.42f, .32f, .34f), SnoutDrop = .26f, Muzzle = new(0xE0B27C), Ear = Ear.Round, EarSize = .95f,
                Inside = new(0xE0B27C),
            },
        },
        Squirrel = new()
        {
            Body = new(.38f, .44f, .36f), Legs = .14f, LegThick = .15f, Arms = .42f, ArmThick = .10f, Fur = new(0xC0682E), Belly = cream,
            Tail = TailShape.Plume, TailTip = new(0xEDB070),
            Head = new()
            {
                Size = .52f, Snout = new(.36f, .26f, .28f), SnoutDrop = .30f, Muzzle = cream,
                Ear = Ear.Pointed with { Way = new(.58f, .80f, 0), Lean = new(0, 0, -26) },
                EarSize = .8f, Eye = .2f, Teeth = true, More = Sdf.Ball(.36f).At(.52f, -.30f, .46f).Mirrored(),
            },
        },
        Beaver = new()
        {
            Body = new(.52f, .52f, .48f), Legs = .12f, LegThick = .19f, Arms = .46f, ArmThick = .13f, Fur = new(0x8A5A36),
            Belly = new(0xC99868), Feet = new(0x5A4038),
            Tail = TailShape.Paddle, TailTip = null,
            Head = new()
            {
                Size = .60f, Snout = new(.50f, .36f, .34f), SnoutDrop = .28f, Muzzle = new(0xC99868), Ear = Ear.Small, EarSize = 1.1f,
                Eye = .19f, Teeth = true,
            },
        },
        Mole = new()
        {
            Body = new(.48f, .50f, .44f), Legs = .06f, LegThick = .15f, Arms = .40f, ArmThick = .18f, Fur = new(0x6E668A), Feet = pink,
            Head = new()
            {
                Size = .54f, Snout = new(.36f, .28f, .54f), SnoutDrop = .16f, Muzzle = new(0x8A8298), NoseColour = pink, Eye = .15f,
                Cheeks = pink,
            },
        };

    internal static readonly Bird
        Owl = new()
        {
            Body = new(.46f, .52f, .42f), Legs = .10f, Neck = .0f, Tail = new(0, -.26f, -.48f), Fur = new(0x9A6A44), Belly = cream,
            WingColour = new(0x7A4F32), BeakColour = Palette.Honey, Beak = new(.15f, .20f, .20f),
            Head = new()
            {
                Size = .60f, Eye = .28f, EyeWay = new(.46f, .06f, .88f), Ear = Ear.Pointed, EarSize = .58f, Inside = new(0x7A4F32),
                Pattern = [new(Sdf.Ball(.52f).At(.44f, .04f, .82f).Mirrored(), cream.Shine(.3f))],
            },
        },
        Crow = new()
        {
            Body = new(.42f, .42f, .50f), Fur = new(0x3A3A4A), BeakColour = new(0xE8A030), Tail = new(0, .06f, -.78f),
            Head = new() { Size = .44f, Eye = .21f,
                Pattern = [new(Sdf.Ball(.30f).At(.54f, .10f, .84f).Mirrored(), new Colour(0x8A8AA0).Shine(.3f))] },
        },
        Robin = Pets.Budgie with
        {
            Fur = new(0x8A6A50), Belly = Palette.Poppy, WingColour = new(0x6A4E3A), BeakColour = new(0x4A3A34), Tail = new(0, .20f, -.58f),
            More = [],
            Head = new() { Size = .42f, Eye = .21f, Pattern = [new(Sdf.Ball(.74f).At(0, -.36f, .62f), Palette.Poppy.Shine(.3f))] },
        };

    internal static readonly Bug Bat = new()
    {
        Body = new(.34f, .38f, .32f), Fur = new(0x6A5480), Face = new(0x6A5480), Limbs = new(0x4A3A5C), Legs = 1, Feelers = false,
        WingColour = new(0x4A3A5C),
        WingLean = new(6, 4), Wing = AnimalParts.Membrane(.86f, new(0x9478B4), new(0x6A5480)),
        Head = new()
        {
            Size = .46f, Ear = Ear.Pointed, EarSize = 1.3f, Inside = new(0xB890C8),
            Pattern = [new(Sdf.Ball(.42f).At(.30f, -.06f, .84f).Mirrored(), new Colour(0xB8A0CC).Shine(.3f))],
        },
    };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["fox"] = Fox, ["wolf"] = Wolf, ["deer"] = Deer,
        ["fawn"] = Deer with { Proportions = Young, More = [] },
        ["moose"] = Moose, ["hedgehog"] = Hedgehog, ["badger"] = Badger, ["skunk"] = Skunk, ["raccoon"] = Raccoon, ["frog"] = Frog,
        ["bear"] = Bear, ["squirrel"] = Squirrel, ["beaver"] = Beaver, ["mole"] = Mole, ["owl"] = Owl, ["crow"] = Crow, ["robin"] = Robin,
        ["bat"] = Bat,
    };
}
