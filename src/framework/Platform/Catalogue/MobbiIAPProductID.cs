namespace Mobbi;

/// <summary>
/// IDs of the activities (mini-games). The member names are used in preference keys, translation keys, file paths and analytics events.
/// </summary>
public enum MobbiIAPProductID
{
    NumberTrain = 0,
    WorldAnimals = 1,
    RescueAdventure = 2,
    WinterHoliday = 3,
    UnderTheSea = 4,
    CreativeBuilding = 5,
    PlayHouse = 6,
    ConstructionSite = 7,
    FoodFun = 8,
    AirplaneAdventures = 9,
    Farm = 10,
    SpaceExplorers = 11,
    FamilyCamping = 12,
    Cars = 13,
    AmusementPark = 14,
    FireRescue = 15,
    SummerAdventure = 16,
    RecycleAndGo = 17,
    DoctorDoctor = 18,
    OnTheRoad = 19,
    MarketFair = 20,
    Treehouse = 21,
    SchoolDays = 22,
    HomeSweetHome = 23,
    FestiveFun = 24,
    AllTheFeelings = 25,
    HomeDecorating = 26,
    BeeKeeping = 27,
    AnimalNurturing = 28,
    SoundsOfSummer = 29,
    AlienWorlds = 30,
    VetVisit = 31,
    SpringChicks = 32,
    TrainSetGo = 33,
    RaceOn = 34,

    Puzzle_Numbers = 35,
    Puzzle_Summer = 36,
    Puzzle_Animals = 37,
    Puzzle_Cakes = 38,
    Puzzle_Winter = 39,
    Puzzle_Rainbows = 40,
    Puzzle_Spring = 41,
    Puzzle_Bath = 42,
    Puzzle_Seaside = 43,
    Puzzle_Wild = 44,
    Puzzle_Boo = 45,
    Puzzle_NorthPole = 46,

    /// <summary>No activity.</summary>
    Invalid = 80,
}
