using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.TrainBricks;

namespace Mobbi.TrainSetGo;

/// <summary>Makes the train something to build on, and builds one for journeys that do not begin at the yard.</summary>
static class TrainBuilder
{
    /// <summary>It lies at the yard, where its sounds are to be heard.</summary>
    public static BrickBuildingController_MKTR AddBuilding(this Scene scene, TrainController_TSG train) =>
        scene.Add("Building", new(Railway.MiddleOf(Railway.MakeYourTrain), 0, 0))
            .With<BrickBuildingController_MKTR>(building => building.basePlates = [.. train.trainCarts]);

    /// <summary>An engine with its cab, a coach, and an open carriage: four seats are free.</summary>
    public static void AddReadyTrain(this Scene scene, BrickBuildingController_MKTR building, TSG_Tottle conductor)
    {
        var ready = building.With<ReadyTrain>(ready => (ready.building, ready.conductor) = (building, conductor));
        var (engine, first, last) = (building.basePlates[0], building.basePlates[1], building.basePlates[2]);

        var boiler = Put(Boiler(Palette.Poppy), engine, 1);
        Put(Chimney(Palette.Honey), boiler, .9f);
        Put(Bell, boiler, -.4f);
        Put(Roof(Palette.Honey), Put(Cab(Palette.Ocean), engine, -1.5f));

        var coach = Put(Coach(Palette.Carrot), first);
        Put(Logs, coach, -1);
        Put(Apples, coach, 1.5f);

        Put(Armchair(Palette.Plum), last, -1.5f);
        Put(Oranges, last);
        Put(Armchair(Palette.Poppy), last, 1.5f);

        BuildComponent Put(TrainBrick design, BuildComponent on, float pegs = 0)
        {
            var thing = scene.Add(design);
            var brick = thing.The<BuildComponentProp_MKTR>();
            brick.SetData(building);
            brick.StandOn(on, pegs);
            thing.IsActive = true;
            return brick;
        }
    }
}
