using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>What the six bases look like.</summary>
static class CarBases
{
    const float Deck = CarBase.DeckHigh;

    public static readonly IReadOnlyDictionary<BaseType, CarBase> All = new CarBase[]
    {
        new(BaseType.Big_1_White, Chassis(CarBase.BigHalf, Palette.Milk), Wheel(.84f, Palette.Honey), .84f, 1.5f),
    }.ToDictionary(static part => part.Type);

    static Model Wheel(float radius, Colour rim) => Model.Of(b => b.Wheel(radius, .66f, rim));

    static Model Chassis(float half, Colour colour) => Model.Of(b =>
    {
        b.In(colour).Block(0, .5f, 0, new(CarBase.DeckWide, Deck - .5f, 2 * half), .26f, 3);
    });
}
