using Mobbi;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey;

namespace Toybox.Game;

/// <summary>What children practise in each place of each activity. Play time is stored under the term of the place.</summary>
static class Lessons
{
    static readonly Dictionary<MobbiIAPProductID, (string Place, string Goal)[]> all = new()
    {
        [MobbiIAPProductID.NumberTrain] =
        [
            (Text.NumberTrain.build_train_header, Goal.iq_creative_solutions),
            (Text.NumberTrain.celebration_station_header, Goal.eq_build_confidence),
            (Text.NumberTrain.learn_to_count_header, Goal.iq_learn_counting), (Text.NumberTrain.load_up_header, Goal.iq_match_sort),
        ],
        [MobbiIAPProductID.WorldAnimals] =
        [
            (Text.WorldAnimals.gone_fishing_header, Goal.eq_learn_patience), (Text.WorldAnimals.matching_pairs_header, Goal.iq_match_sort),
            (Text.WorldAnimals.penguin_skittles_header, Goal.iq_coordinate_hand_eye),
            (Text.WorldAnimals.snap_happy_safari_header, Goal.iq_observe_imitate),
            (Text.WorldAnimals.super_sandcastle_header, Goal.iq_creative_solutions),
            (Text.WorldAnimals.wonderful_woodland_header, Goal.eq_care_nature),
        ],
        [MobbiIAPProductID.RescueAdventure] =
        [
            (Text.RescueAdventure.cat_rescue_header, Goal.iq_problem_solving),
            (Text.RescueAdventure.catch_the_robber_header, Goal.iq_coordinate_hand_eye),
            (Text.RescueAdventure.fire_truck_header, Goal.eq_care_others), (Text.RescueAdventure.stop_go_header, Goal.eq_learn_to_focus),
        ],
        [MobbiIAPProductID.WinterHoliday] =
        [
            (Text.WinterHoliday.build_a_snowman_header, Goal.iq_creative_solutions), (Text.WinterHoliday.ice_skating_header, Goal.eq_practice),
            (Text.WinterHoliday.santas_grotto_header, Goal.eq_learn_turns),
        ],
        [MobbiIAPProductID.UnderTheSea] =
        [
            (Text.UnderTheSea.bossy_fish_header, Goal.iq_learn_to_recreate),
            (Text.UnderTheSea.build_a_sea_creature_header, Goal.iq_creative_solutions),
            (Text.UnderTheSea.snap_happy_sea_header, Goal.iq_observe_imitate), (Text.UnderTheSea.treasure_hunt_header, Goal.iq_exploration),
        ],
        [MobbiIAPProductID.CreativeBuilding] =
        [
            (Text.CreativeBuilding.brick_puzzles_header, Goal.iq_spatial_awareness),
            (Text.CreativeBuilding.free_build_header, Goal.iq_creative_solutions),
        ],
        [MobbiIAPProductID.PlayHouse] =
        [
            (Text.PlayHouse.Bathroom_header, Goal.iq_play_out_routines), (Text.PlayHouse.Bedroom_header, Goal.iq_play_out_routines),
            (Text.PlayHouse.dining_room_header, Goal.eq_play_together), (Text.PlayHouse.kitchen_header, Goal.iq_play_out_stories),
            (Text.PlayHouse.playroom_header, Goal.eq_expressing_yourself),
        ],
        [MobbiIAPProductID.ConstructionSite] =
        [
            (Text.ConstructionSite.build_it_header, Goal.iq_spatial_awareness), (Text.ConstructionSite.dig_it_header, Goal.iq_foster_curiosity),
            (Text.ConstructionSite.keep_on_wrecking_header, Goal.iq_learn_predict),
            (Text.ConstructionSite.lunch_break_header, Goal.eq_care_others), (Text.ConstructionSite.maze_header, Goal.iq_logical_thinking),
        ],
        [MobbiIAPProductID.FoodFun] =
        [
            (Text.FoodFun.cake_away_header, Goal.eq_learn_to_focus), (Text.FoodFun.courtyard_cafe_header, Goal.eq_practice_teamwork),
            (Text.FoodFun.pizza_in_the_park_header, Goal.eq_play_together), (Text.FoodFun.pizza_puzzles_header, Goal.iq_spatial_awareness),
            (Text.FoodFun.time_to_bake_header, Goal.iq_play_out_routines),
        ],
        [MobbiIAPProductID.AirplaneAdventures] =
        [
            (Text.AirplaneAdventures.at_the_airport_header, Goal.iq_play_out_memories),
            (Text.AirplaneAdventures.flying_high_header, Goal.iq_coordinate_hand_eye),
            (Text.AirplaneAdventures.loads_of_luggage_header, Goal.iq_match_sort),
            (Text.AirplaneAdventures.where_in_the_world_header, Goal.iq_foster_curiosity),
        ],
        [MobbiIAPProductID.Farm] =
        [
            (Text.Farm.AMG_header, Goal.eq_learn_to_focus), (Text.Farm.BT_header, Goal.eq_care_others), (Text.Farm.GM_header, Goal.eq_care_nature),
            (Text.Farm.SS_header, Goal.eq_learn_patience), (Text.Farm.TfB_header, Goal.iq_play_out_routines),
        ],
        [MobbiIAPProductID.SpaceExplorers] =
        [
            (Text.SpaceExplorers.BO_header, Goal.iq_learn_counting), (Text.SpaceExplorers.PM_header, Goal.iq_exploration),
            (Text.SpaceExplorers.SJ_header, Goal.eq_care_nature),
        ],
        [MobbiIAPProductID.FamilyCamping] =
        [
            (Text.FamilyCamping.AtCF_header, Goal.eq_play_together), (Text.FamilyCamping.CA_header, Goal.iq_coordinate_hand_eye),
            (Text.FamilyCamping.CF_header, Goal.iq_play_out_stories), (Text.FamilyCamping.CJP_header, Goal.iq_problem_solving),
        ],
        [MobbiIAPProductID.Cars] =
        [
            (Text.Cars.BaC_header, Goal.iq_creative_solutions), (Text.Cars.CM_header, Goal.iq_logical_thinking),
            (Text.Cars.CW_header, Goal.iq_observe_imitate), (Text.Cars.DB_header, Goal.iq_play_out_memories),
        ],
        [MobbiIAPProductID.AmusementPark] =
        [
            (Text.AmusementPark.BYOSlide_header, Goal.iq_solve_challenges), (Text.AmusementPark.FaF_header, Goal.eq_learn_turns),
            (Text.AmusementPark.GP_header, Goal.iq_logical_thinking), (Text.AmusementPark.ST_header, Goal.eq_expressing_yourself),
        ],
        [MobbiIAPProductID.FireRescue] =
        [
            (Text.FireRescue.HH_header, Goal.eq_care_others), (Text.FireRescue.RT_header, Goal.eq_practice),
            (Text.FireRescue.WH_header, Goal.iq_problem_solving), (Text.FireRescue.WUASlide_header, Goal.iq_play_out_routines),
        ],
        [MobbiIAPProductID.SummerAdventure] =
        [
            (Text.SummerAdventure.AS_header, Goal.iq_play_out_stories), (Text.SummerAdventure.CV_header, Goal.iq_learn_to_recreate),
            (Text.SummerAdventure.RH_header, Goal.eq_care_nature), (Text.SummerAdventure.WW_header, Goal.iq_observe_imitate),
        ],
        [MobbiIAPProductID.RecycleAndGo] =
        [
            (Text.RecycleAndGo.SO_header, Goal.iq_match_sort), (Text.RecycleAndGo.MN_header, Goal.iq_learn_to_recreate),
            (Text.RecycleAndGo.BD_header, Goal.iq_logical_thinking),
        ],
        [MobbiIAPProductID.DoctorDoctor] =
        [
            (Text.DoctorDoctor.CU_header, Goal.iq_learn_compare), (Text.DoctorDoctor.HB_header, Goal.iq_foster_curiosity),
            (Text.DoctorDoctor.TI_header, Goal.eq_care_others), (Text.DoctorDoctor.WR_header, Goal.eq_learn_patience),
        ],
        [MobbiIAPProductID.OnTheRoad] =
        [
            (Text.OnTheRoad.RT_header, Goal.iq_play_out_memories), (Text.OnTheRoad.BB_header, Goal.iq_problem_solving),
            (Text.OnTheRoad.MM_header, Goal.iq_spatial_awareness), (Text.OnTheRoad.STN_header, Goal.iq_play_out_routines),
        ],
        [MobbiIAPProductID.MarketFair] =
        [
            (Text.MarketFair.LGC_header, Goal.eq_care_nature), (Text.MarketFair.ST_header, Goal.eq_learn_to_focus),
            (Text.MarketFair.WW_header, Goal.iq_learn_compare),
        ],
        [MobbiIAPProductID.Treehouse] =
        [
            (Text.Treehouse.TS_header, Goal.iq_match_sort), (Text.Treehouse.PB_header, Goal.eq_learn_to_focus),
            (Text.Treehouse.ET_header, Goal.eq_play_together), (Text.Treehouse.DT_header, Goal.iq_creative_solutions),
        ],
        [MobbiIAPProductID.SchoolDays] =
        [
            (Text.SchoolDays.SBS_header, Goal.iq_play_out_routines), (Text.SchoolDays.CC_header, Goal.iq_learn_counting),
            (Text.SchoolDays.LA_header, Goal.eq_expressing_yourself), (Text.SchoolDays.TGB_header, Goal.eq_learn_turns),
        ],
        [MobbiIAPProductID.HomeSweetHome] =
        [
            (Text.HomeSweetHome.DL_header, Goal.iq_play_out_routines), (Text.HomeSweetHome.RR_header, Goal.iq_exploration),
            (Text.HomeSweetHome.TG_header, Goal.iq_learn_counting), (Text.HomeSweetHome.BB_header, Goal.eq_manage_emotions),
        ],
        [MobbiIAPProductID.FestiveFun] =
        [
            (Text.FestiveFun.DH_header, Goal.iq_creative_solutions), (Text.FestiveFun.CC_header, Goal.eq_expressing_yourself),
            (Text.FestiveFun.SS_header, Goal.eq_play_together),
        ],
        [MobbiIAPProductID.AllTheFeelings] =
        [
            (Text.AllTheFeelings.ATF_header, Goal.eq_understand_feelings),
        ],
        [MobbiIAPProductID.HomeDecorating] =
        [
            (Text.HomeDecorating.KC_header, Goal.iq_play_out_routines), (Text.HomeDecorating.BD_header, Goal.iq_creative_solutions),
            (Text.HomeDecorating.PW_header, Goal.eq_expressing_yourself),
        ],
        [MobbiIAPProductID.BeeKeeping] =
        [
            (Text.BeeKeeping.BFLY_header, Goal.eq_care_nature), (Text.BeeKeeping.HNEY_header, Goal.iq_play_out_stories),
            (Text.BeeKeeping.PAIR_header, Goal.iq_match_sort),
        ],
        [MobbiIAPProductID.AnimalNurturing] =
        [
            (Text.AnimalNurturing.AN_header, Goal.eq_care_others),
        ],
        [MobbiIAPProductID.SoundsOfSummer] =
        [
            (Text.SoundsOfSummer.SUMM_header, Goal.eq_expressing_yourself), (Text.SoundsOfSummer.UNDE_header, Goal.iq_learn_to_recreate),
            (Text.SoundsOfSummer.SUNS_header, Goal.eq_play_together),
        ],
        [MobbiIAPProductID.AlienWorlds] =
        [
            (Text.AlienWorlds.RCKT_header, Goal.iq_creative_solutions), (Text.AlienWorlds.ZGRV_header, Goal.iq_foster_curiosity),
            (Text.AlienWorlds.WHAC_header, Goal.iq_coordinate_hand_eye), (Text.AlienWorlds.CNST_header, Goal.iq_learn_to_recreate),
        ],
        [MobbiIAPProductID.VetVisit] =
        [
            (Text.VetVisit.COIN_header, Goal.eq_learn_patience), (Text.VetVisit.CALM_header, Goal.eq_manage_emotions),
            (Text.VetVisit.TPET_header, Goal.eq_care_others), (Text.VetVisit.PICK_header, Goal.eq_build_relations),
        ],
        [MobbiIAPProductID.SpringChicks] =
        [
            (Text.SpringChicks.SPUP_header, Goal.eq_care_nature), (Text.SpringChicks.ROCK_header, Goal.iq_learn_predict),
            (Text.SpringChicks.EGGS_header, Goal.eq_expressing_yourself), (Text.SpringChicks.TWET_header, Goal.iq_creative_solutions),
        ],
        [MobbiIAPProductID.TrainSetGo] =
        [
            (Text.TrainSetGo.MYT_header, Goal.iq_creative_solutions), (Text.TrainSetGo.RAIL_header, Goal.eq_care_others),
            (Text.TrainSetGo.WASH_header, Goal.eq_practice), (Text.TrainSetGo.STOP_header, Goal.eq_learn_turns),
        ],
        [MobbiIAPProductID.RaceOn] =
        [
            (Text.RaceOn.CAR_header, Goal.iq_spatial_awareness), (Text.RaceOn.GP_header, Goal.iq_coordinate_hand_eye),
            (Text.RaceOn.WIN_header, Goal.eq_build_relations), (Text.RaceOn.MAZE_header, Goal.iq_logical_thinking),
        ],
    };

    /// <summary>Nothing for puzzles.</summary>
    public static IReadOnlyList<(string Place, string Goal)> Of(MobbiIAPProductID activity) => all.GetValueOrDefault(activity, []);

    /// <summary>A report on all that can be played.</summary>
    public static ReportingData Report => new()
    {
        activities = [.. Catalogue.All.Where(static entry => !entry.IsComingSoon && all.ContainsKey(entry.iapProductId)).Select(static entry => new Activity
        {
            title = $"{entry.iapProductId}/activity_title",
            sectionData = [.. all[entry.iapProductId].Select(static lesson => new ActivitySection { title = lesson.Place, learningGoal = lesson.Goal })],
        })],
    };
}
