using static Mobbi.Cars.CarSelector;
using static Mobbi.Cars.ComponentType_Top;

namespace Mobbi.Cars;

/// <summary>Prefabs of the sixteen car tops: eleven for the large bases, and five for the small one.</summary>
static class CarTops
{
    /// <summary>Position of the driver's seat in vans, in toy units.</summary>
    static readonly Vector3 vanSeat = new(0, .1f, .8f);

    /// <summary>Position of the driver's seat in truck cabs, in toy units.</summary>
    static readonly Vector3 cabSeat = new(0, .1f, 1.3f);

    public static readonly IReadOnlyDictionary<TopType, CarTop> All = new CarTop[]
    {
        new(TopType.Vintage, VintageCar.Create(), Height: 1.5f)
        {
            SeatPosition = new(0, .3f, -.65f), Engine = CarEngineRevID.VintageCarEngineRev,
            Extra = new(VintageCar.PicnicBasket, new(0, 1.05f, -2.1f)),
        },
        CreateRacingTop(TopType.RaceCar_Red, RacingCar.Create(body: Palette.Poppy, stripe: Palette.Milk, sign: Palette.Milk)),
        CreateRacingTop(TopType.RaceCar_White, RacingCar.Create(body: Palette.Milk, stripe: Palette.Ocean, sign: Palette.Honey)),
        new(TopType.SportsCar, SportsCar.Create(Palette.Honey, Palette.Poppy), Height: 1.6f)
        {
            SeatPosition = new(0, .42f, -.15f), Engine = CarEngineRevID.RaceCarEngineRev,
        },
        new(TopType.PoliceCar, PatrolCar.Create(Palette.Milk, Palette.Ocean), Height: 2.8f)
        {
            SeatPosition = new(0, .1f, -.1f), Engine = CarEngineRevID.PoliceCarEngineRev,
            Siren = CarSirenID.PoliceCarEngineSiren, SirenPosition = new(0, 2.84f, -.35f),
        },
        new(TopType.Van_Surf, SurfVan.Create(), Height: 3)
        {
            SeatPosition = vanSeat, Engine = CarEngineRevID.Brisko_VanEngineRev, IsTall = true,
            Extra = new(Toy.Surfboard(Palette.Honey, Palette.Poppy), new(0, 3.2f, -2.3f), new(90, 0, 0), Size: 1.3f),
        },
        new(TopType.Van_Camper, CamperVan.Create(), Height: 3.6f)
        {
            SeatPosition = vanSeat, Engine = CarEngineRevID.Brisko_VanEngineRev, IsTall = true,
        },
        new(TopType.Van_Bakery, BakeryVan.Create(), Height: 3)
        {
            SeatPosition = vanSeat, Engine = CarEngineRevID.Brisko_VanEngineRev, IsTall = true,
            Extra = new(Toy.Pretzel(), new(0, 2.95f, -.5f), new(0, 90, 0), Size: 2.6f),
        },
        new(TopType.Truck_Excavator, ExcavatorTop.Create(), Height: 3)
        {
            SeatPosition = cabSeat, Engine = CarEngineRevID.DiggerEngineRev, IsTall = true,
        },
        new(TopType.Truck_Fire, FireEngineTop.Create(), Height: 3)
        {
            SeatPosition = cabSeat, Engine = CarEngineRevID.FireEngineRev, Siren = CarSirenID.FireEngineSiren,
            SirenPosition = new(0, 2.95f, 1.5f),
            LadderPosition = new(0, 1.85f, -.1f), IsTall = true,
        },
        new(TopType.Truck_Garbage, GarbageTruckTop.Create(), Height: 3)
        {
            SeatPosition = cabSeat, Engine = CarEngineRevID.DiggerEngineRev, IsTall = true,
        },
        CreateSmallTop(TopType.SmallCar_Yellow, DuckCar.Create()),
        CreateSmallTop(TopType.SmallCar_Red, LadybirdCar.Create()),
        CreateSmallTop(TopType.SmallCar_Blue, WhaleCar.Create()),
        CreateSmallTop(TopType.SmallCar_Coral, CrabCar.Create()),
        CreateSmallTop(TopType.SmallCar_Green, FrogCar.Create()),
    }.ToDictionary(static top => top.Type);

    static CarTop CreateRacingTop(TopType type, Model body) => new(type, body, Height: 1.4f)
    {
        Engine = CarEngineRevID.RaceCarEngineRev, Extra = new(RacingCar.Spoiler, new(0, 1.2f, -2.15f)),
    };

    static CarTop CreateSmallTop(TopType type, Model body) =>
        new(type, body, Height: 1.3f) { IsSmall = true, SeatPosition = new(0, .35f, -.3f) };
}
