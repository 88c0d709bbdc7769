namespace Toybox.MenuPictures;

/// <summary>Layers of the parallax landscape behind the menu, from the farthest to the nearest.</summary>
static class LandStrips
{
    public static readonly IReadOnlyList<LandStrip> All =
    [
        new("Far hills", Width: 1200, Height: 360, static () =>
        [
            new(Toy.Windmill(), X: -6, Height: 1.7f, Yaw: 10),
            new(Toy.Castle(), X: 5.5f, Height: 1.8f),
            new(Toy.Fir(), X: -1, Height: .9f),
            new(Toy.Fir(), X: -1.8f, Height: .7f),
            new(Toy.Fir(), X: 9.6f, Height: .8f),
        ])
        {
            Ridge = new(LandScene.StripLength, Height: 4.6f, .9f, 2, .4f),
            Colour = Palette.Lagoon.Mix(Palette.Sky, .45f),
        },
        new("Hills", Width: 1440, Height: 420, static () =>
        [
            new(Toy.House(Palette.Milk, Palette.Poppy), X: -7.6f, Height: 1.7f, Yaw: 8),
            new(Toy.House(Palette.Honey, Palette.Ocean), X: -5.4f, Height: 1.4f, Yaw: -6),
            new(Toy.Tree(), X: -9.4f, Height: 1.5f),
            new(Toy.Fir(), X: 1, Height: 1.6f),
            new(Toy.Fir(), X: 2.1f, Height: 1.3f),
            new(Toy.Fir(), X: .2f, Height: 1.1f),
            new(Toy.Barn(), X: 6.6f, Height: 1.8f, Yaw: -8),
            new(Toy.Poplar(), X: 9, Height: 1.9f),
        ])
        {
            Ridge = new(LandScene.StripLength, Height: 3.1f, .6f, 2, 2.6f),
            Colour = Palette.Leaf.Mix(Palette.Lagoon, .25f),
        },
        new("Meadow", Width: 1680, Height: 420, static () =>
        [
            new(Toy.AppleTree(), X: -8.4f, Height: 2.3f),
            new(Toy.Bush(), X: -6.4f, Height: .8f),
            new(Toy.Flower(Palette.Blossom), X: -3.6f, Height: .7f),
            new(Toy.Flower(Palette.Milk), X: -2.8f, Height: .6f),
            new(Toy.Animal("sheep"), X: .6f, Height: 1, Yaw: 150),
            new(Toy.Animal("sheep"), X: 2.3f, Height: .8f, Yaw: 205),
            new(Toy.Bush(), X: 5, Height: .9f, Yaw: 40),
            new(Toy.Flower(Palette.Honey), X: 6.5f, Height: .7f),
            new(Toy.Tree(), X: 8.6f, Height: 2),
            new(Toy.Mushroom(), X: 10.4f, Height: .6f),
        ])
        {
            Ridge = new(LandScene.StripLength, Height: 1.7f, .3f, 3, 1.1f),
            Colour = Palette.Leaf.Mix(Palette.Lime, .55f),
        },
        new("Clouds", Width: 1200, Height: 360, static () =>
        [
            new(Toy.Cloud(kind: 0), X: -7.5f, Height: 1.5f, Y: 3.9f),
            new(Toy.Cloud(kind: 1), X: 1, Height: 1.2f, Y: 5),
            new(Toy.Cloud(kind: 2), X: 8, Height: 1.4f, Y: 3.2f),
        ]),
    ];
}
