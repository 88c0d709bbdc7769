namespace Mobbi.SummerAdventure;

/// <summary>Clearing in the hide-and-seek forest.</summary>
/// <param name="Animals">Species of the animals that hide in the clearing.</param>
/// <param name="Friend">Kid that stands in the clearing and does not hide.</param>
sealed record Clearing(string[] Animals, Appearance Friend)
{
    /// <summary>All clearings, in the order in which the player visits them.</summary>
    public static readonly Clearing[] All =
    [
        new(Animals: ["fox", "owl", "rabbit"], Friend: Characters.Leo)
        {
            Leaves = new(0x3FA873), Berries = Palette.Poppy, Stone = new(0xA9BCC8),
            Covers =
            [
                new(-3.7f, .1f),
                new(-1.2f, -.2f, IsRock: true),
                new(1.5f, .1f),
                new(-2.5f, 3),
                new(.3f, 2.8f, IsRock: true),
            ],
        },
        new(Animals: ["raccoon", "bear", "squirrel"], Friend: Characters.Mei)
        {
            Leaves = new(0x2E9CAE), Berries = Palette.Honey, Stone = new(0xB9BFD2),
            Covers =
            [
                new(-3.7f, -.2f, IsRock: true),
                new(-1, .2f),
                new(1.6f, -.1f, IsRock: true),
                new(-2.2f, 2.9f),
                new(.6f, 3.2f, IsRock: true),
            ],
        },
        new(Animals: ["badger", "fawn", "hedgehog", "wolf"], Friend: Characters.Zuri)
        {
            Leaves = new(0xEE7F6B), Berries = Palette.Honey, Stone = new(0xA9A6C8),
            Covers =
            [
                new(-3.75f, .2f),
                new(-1.5f, -.1f),
                new(1.3f, .2f, IsRock: true),
                new(-2.65f, 2.8f, IsRock: true),
                new(-.1f, 3),
                new(2.4f, 2.2f),
            ],
        },
        new(Animals: ["skunk", "mouse", "beaver", "deer"], Friend: Characters.Tom)
        {
            Leaves = new(0xB3C93A), Berries = Palette.Blossom, Stone = new(0x9DB8B4),
            Covers =
            [
                new(-3.8f, -.1f, IsRock: true),
                new(-1.1f, .1f),
                new(1.35f, -.2f),
                new(-2.6f, 3.1f),
                new(-.2f, 2.8f, IsRock: true),
                new(2.5f, 2.2f, IsRock: true),
            ],
        },
    ];

    /// <summary>Leaf colour of the bushes in the clearing.</summary>
    public required Colour Leaves { get; init; }

    /// <summary>Berry colour of the bushes in the clearing.</summary>
    public required Colour Berries { get; init; }

    /// <summary>Colour of the rocks in the clearing.</summary>
    public required Colour Stone { get; init; }

    /// <summary>Bushes and rocks in the clearing, one for each hiding spot.</summary>
    public required Cover[] Covers { get; init; }
}

/// <summary>Bush or rock that an animal can hide behind.</summary>
readonly record struct Cover(float X, float Z, bool IsRock = false);
