namespace Mobbi;

/// <summary>
/// IDs of the activities (mini-games). The member names are part of preference keys, translation keys, file paths and analytics events.
/// </summary>
public enum MobbiIAPProductID
{
    NumberTrain,
    WorldAnimals,
    RescueAdventure,
    WinterHoliday,
    UnderTheSea,
    CreativeBuilding,
    PlayHouse,
    ConstructionSite,
    FoodFun,
    AirplaneAdventures,
    Farm,
    SpaceExplorers,
    FamilyCamping,
    Cars,
    AmusementPark,
    FireRescue,
    SummerAdventure,
    RecycleAndGo,
    DoctorDoctor,
    OnTheRoad,
    MarketFair,
    Treehouse,
    SchoolDays,
    HomeSweetHome,
    FestiveFun,
    AllTheFeelings,
    HomeDecorating,
    BeeKeeping,
    AnimalNurturing,
    SoundsOfSummer,
    AlienWorlds,
    VetVisit,
    SpringChicks,
    TrainSetGo,
    RaceOn,

    Puzzle_Numbers,
    Puzzle_Summer,
    Puzzle_Animals,
    Puzzle_Cakes,
    Puzzle_Winter,
    Puzzle_Rainbows,
    Puzzle_Spring,
    Puzzle_Bath,
    Puzzle_Seaside,
    Puzzle_Wild,
    Puzzle_Boo,
    Puzzle_NorthPole,

    /// <summary>No activity.</summary>
    Invalid = 80,
}
