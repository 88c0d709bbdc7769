namespace Mobbi.FeelingGood;

/// <summary>3D models of all the giant figure's interchangeable legs.</summary>
static class LegModels
{
    public const float Height = 1.12f;

    public static readonly Model[] All =
    [
        StackedPart.Create(Height, static mesh => LegParts.AddTrousers(mesh, Palette.Ocean, Palette.Poppy)),
        StackedPart.Create(Height, DuckLegs.Draw),
        StackedPart.Create(Height, RollerSkates.Draw),
        StackedPart.Create(Height, SpringLegs.Draw),
        StackedPart.Create(Height, DinosaurLegs.Draw),
        StackedPart.Create(Height, FlowerPotLegs.Draw),
        StackedPart.Create(Height, WellingtonBoots.Draw),
        StackedPart.Create(Height, UnicycleLegs.Draw),
    ];
}
