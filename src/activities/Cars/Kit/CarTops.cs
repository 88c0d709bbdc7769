using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>What the sixteen tops look like.</summary>
static class CarTops
{
    public static readonly IReadOnlyDictionary<TopType, CarTop> All = new CarTop[]
    {
        new(TopType.RaceCar_Red, Racer(Palette.Poppy, Palette.Milk)) { Engine = ComponentType_Top.CarEngineRevID.RaceCarEngineRev },
    }.ToDictionary(static part => part.Type);

    static Model Racer(Colour body, Colour trim)
    {
        var skin = Form.Block(.96f, .55f, 2.45f, .5f).At(0, .5f, 0).With(.5f, Form.Egg(.62f, .6f, 1.1f).At(0, 1, -1.35f));
        var cockpit = Form.Block(.72f, 1, .95f, .5f).At(0, 1.2f, -.15f);
        var stripe = Form.Block(.3f, 9, 9, .05f);
        return Mould.Cast(skin.Without(.14f, cockpit), body.Shine(1), [new(stripe, trim.Shine(1)), new(cockpit.Grown(.02f), Palette.Night)]);
    }
}
