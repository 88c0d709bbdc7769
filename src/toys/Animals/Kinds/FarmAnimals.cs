using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

static class FarmAnimals
{
    static readonly Colour cream = AnimalColours.Cream, ink = AnimalColours.Ink, snow = AnimalColours.Snow, rose = AnimalColours.Rose,
        bark = AnimalColours.Bark;

    static readonly Shape patches = Patterns.Dots(new(.75f, .35f, .40f, .5f), new(-.8f, .30f, -.05f, .52f), new(.70f, .12f, -.75f, .46f),
            new(-.62f, -.30f, -.9f, .34f));

    internal static readonly Quadruped
        Cow = new()
        {
            Body = new(.72f, .70f, 1.0f), Legs = .56f, LegThick = .27f, Neck = .06f, NeckLean = 50, Fur = snow, Feet = ink,
            Tail = TailShape.Tuft, TailTip = ink,
            Head = new()
            {
                Size = .82f, Snout = new(.64f, .42f, .42f), SnoutDrop = .42f, Muzzle = rose, NoseColour = new(0xB8566C), Nose = Nose.Holes,
                Ear = Ear.Leaf, Pattern = [new(Sdf.Ball(.58f).At(.74f, .66f, .12f), ink)],
            },
            Pattern = [new(patches, ink)], More = [AnimalParts.Horns(cream, .15f, .07f, new(.42f, .72f, -.06f), new(.70f, .92f, -.06f),
                new(.84f, 1.20f, .02f))],
        },
        Pig = new()
        {
            Body = new(.66f, .62f, .82f), Legs = .34f, LegThick = .23f, Fur = new(0xF0A2AE), Feet = new(0xC96A7B), Tail = TailShape.Curl,
            Head = new()
            {
                Size = .76f, Snout = new(.42f, .34f, .40f), SnoutDrop = .24f, Muzzle = new(0xE4808F), NoseColour = new(0xA34A5C),
                Nose = Nose.Holes, Ear = Ear.Pointed with { Lean = new(52, 0, -24) }, EarSize = .8f, Inside = new(0xE4808F),
            },
        },
        Sheep = new()
        {
            Body = new(.52f, .50f, .66f), Legs = .42f, LegThick = .16f, Neck = .05f, Fur = new(0x4A4450),
            Head = new() { Size = .60f, Snout = new(.52f, .42f, .44f), NoseColour = new(0x8A7F90), Ear = Ear.Leaf, EarSize = .95f,
                Eye = .2f },
            More =
            [
                new(Joint.Body, AnimalParts.Wool(new(.74f, .70f, .90f), 32, .30f), snow),
                new(Joint.Head, AnimalParts.Wool(new(.78f, .46f, .72f), 8, .36f).At(0, .76f, -.10f), snow),
            ],
        },
        Goat = new()
        {
            Body = new(.50f, .50f, .70f), Legs = .46f, LegThick = .17f, Neck = .08f, Fur = new(0xD8C3A4), Belly = cream, Feet = bark,
            Tail = TailShape.Stub,
            Head = new()
            {
                Size = .62f, Snout = new(.46f, .38f, .48f), SnoutDrop = .36f, Muzzle = cream, NoseColour = new(0x8A5A50), Ear = Ear.Leaf,
                EarSize = 1.05f,
            },
            More =
            [
                AnimalParts.Horns(new Colour(0x9A8468), .17f, .06f, new(.28f, .74f, .02f), new(.36f, 1.12f, -.08f), new(.46f, 1.36f, -.38f),
                    new(.54f, 1.34f, -.66f)),
                new(Joint.Head, Sdf.Capsule(new(0, -.74f, .88f), new(0, -1.14f, .92f), .17f, .05f), cream),
            ],
        },
        Horse = new()
        {
            Body = new(.58f, .60f, .94f), Legs = .82f, LegThick = .24f, Neck = .50f, NeckLean = 34, Fur = new(0xB06A3A), Feet = bark,
            Tail = TailShape.Flowing, TailTip = bark,
            Head = new()
            {
                Size = .70f, Snout = new(.54f, .46f, .62f), SnoutDrop = .44f, Muzzle = new(0xEBD0AA), NoseColour = new(0x6E4630),
                Nose = Nose.Holes, Ear = Ear.Horse,
            },
            More = AnimalParts.Mane(bark),
        },
        Pony = Horse with
        {
            Body = new(.58f, .58f, .82f), Legs = .56f, Neck = .34f, Fur = new(0xE2B07A), Feet = new(0x8A5A3A), TailTip = cream,
            More = AnimalParts.Mane(cream, .34f), Pattern = [new(patches.Scaled(.86f), cream)],
            Head = Horse.Head with { Muzzle = cream },
        },
        Donkey = Horse with
        {
            Body = new(.54f, .56f, .80f), Legs = .60f, Neck = .30f, Fur = new(0x9C9490), Belly = cream, Feet = new(0x5A504E),
            Tail = TailShape.Tuft, TailTip = ink, More = AnimalParts.Mane(ink, .30f),
            Head = Horse.Head with { Muzzle = snow, Ear = Ear.Long with { Droops = default, Lean = new(-4, 0, -16) }, EarSize = .74f },
        },
        Llama = new()
        {
            Body = new(.52f, .52f, .68f), Legs = .58f, LegThick = .17f, Neck = .95f, NeckLean = 12, NeckThick = .74f, Fur = new(0xF0DCC0),
            Feet = new(0xC9A27C),
            Head = new()
            {
                Size = .50f, Snout = new(.48f, .42f, .52f), SnoutDrop = .30f, Muzzle = snow, NoseColour = new(0x8A5A50),
                Ear = Ear.Long with { Droops = default }, EarSize = .52f, Eye = .21f, Cheeks = rose,
            },
            More =
            [
                new(Joint.Body, AnimalParts.Wool(new(.68f, .64f, .82f), 26, .30f), new Colour(0xF0DCC0)),
                new(Joint.Head, AnimalParts.Wool(new(.62f, .42f, .58f), 7, .34f).At(0, .80f, -.06f), new Colour(0xF0DCC0)),
                // A collar with bells.
                new(Joint.Neck, mesh =>
                {
                    using var _ = mesh.At(new Vector3(0, .34f, .07f), pitch: 12);
                    mesh.Paint = Palette.Poppy;
                    mesh.Revolve(20, .04f, new(.36f, -.07f), new(.46f, -.06f), new(.46f, .06f), new(.36f, .07f));
                    foreach (var (i, direction) in Angle.Directions(8).Index())
                    {
                        mesh.Paint = new[] { Palette.Honey, Palette.Lagoon, Palette.Blossom }[i % 3];
                        mesh.Ball(new(direction.X * .46f, -.09f, direction.Y * .46f), .085f, 2);
                    }
                }),
            ],
        };

    internal static readonly Bird
        Hen = new()
        {
            Fur = snow, BeakColour = Palette.Honey, Head = new() { Size = .42f, Eye = .20f }, More = AnimalParts.Comb(.8f),
        },
        Rooster = new()
        {
            Body = new(.46f, .48f, .52f), Fur = new(0xC9602E), Belly = new(0xE89A3C), WingColour = new(0x8A3A26),
            BeakColour = Palette.Honey,
            Neck = .16f, Head = new() { Size = .42f, Eye = .20f },
            More =
            [
                .. AnimalParts.Comb(1.15f),
                new(Joint.Body, Sdf.Join(.03f,
                    Sdf.CapsuleChain(.13f, .07f, new(0, .30f, -.50f), new(0, .78f, -.78f), new(0, .82f, -1.08f), new(0, .60f, -1.22f)),
                    Sdf.CapsuleChain(.12f, .07f, new(.08f, .24f, -.50f), new(.16f, .58f, -.82f), new(.17f, .50f, -1.06f)).Mirrored()),
                    Palette.Pine),
            ],
        },
        Duck = new()
        {
            Fur = snow, Legs = .16f, Head = new() { Size = .47f, Eye = .18f }, Beak = new(.42f, .17f, .50f), Tail = new(0, .30f, -.64f),
        },
        Goose = Duck with
        {
            Body = new(.48f, .48f, .62f), Legs = .26f, Neck = .62f, NeckThick = .52f, Head = Duck.Head with { Size = .40f },
            Beak = new(.36f, .22f, .52f),
        },
        Turkey = new()
        {
            Body = new(.52f, .54f, .52f), Legs = .26f, Neck = .26f, NeckThick = .56f, Fur = new(0x7A4F38), BeakColour = Palette.Honey,
            Head = new() { Size = .36f, Eye = .21f },
            More =
            [
                new(Joint.Head, Sdf.CapsuleChain(.16f, .11f, new(.04f, .06f, 1.14f), new(.16f, -.42f, 1.18f), new(.12f, -.80f, 1.06f)),
                    Palette.Poppy),
                new(Joint.Body, Sdf.Join(.03f, [.. Angle.Fan(0, 180, 8).Select(direction =>
                    Sdf.Capsule(new(0, .10f, -.50f), new(direction.X * .86f, .22f + direction.Y * .86f, -.66f), .13f, .21f))]), new Colour(0x9A6238),
                    new(1, 1, .8f), new PaintRegion(p => .78f - new Vector2(p.X, p.Y - .2f).Length(), cream)),
            ],
        };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["cow"] = Cow, ["calf"] = Cow with { Proportions = Young, More = [] },
        ["pig"] = Pig, ["piglet"] = Pig with { Proportions = Young },
        ["sheep"] = Sheep, ["lamb"] = Sheep with { Proportions = Young },
        ["goat"] = Goat,
        ["horse"] = Horse, ["foal"] = Horse with { Proportions = Young, Fur = new(0xC98A54) },
        ["pony"] = Pony, ["donkey"] = Donkey, ["llama"] = Llama,
        ["grey pony"] = Pony with { Fur = new(0x9AA0B0), More = AnimalParts.Mane(ink, .34f) },
        ["white pony"] = Pony with { Fur = snow, More = AnimalParts.Mane(Palette.Honey, .34f) },
        ["brown pony"] = Pony with { Fur = new(0x9A5A32) },
        ["hen"] = Hen, ["rooster"] = Rooster, ["chick"] = Hen with { Proportions = Young, Fur = Palette.Honey, BeakColour = Palette.Carrot,
            More = [] },
        ["duck"] = Duck, ["duckling"] = Duck with { Proportions = Young, Fur = Palette.Honey },
        ["drake"] = Duck with
        {
            Fur = new(0x2E9A68), Belly = new(0xA8683E), WingColour = new(0xC8BCAA), BeakColour = Palette.Honey, LegColour = Palette.Carrot,
        },
        ["goose"] = Goose, ["turkey"] = Turkey,
    };
}
