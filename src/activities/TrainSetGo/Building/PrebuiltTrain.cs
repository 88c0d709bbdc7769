using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.CargoBricks;
using static Mobbi.TrainSetGo.CarriageBricks;
using static Mobbi.TrainSetGo.EngineBricks;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Starts the ride with a ready-made train: the conductor is on board, the lights are on and the driving controls are visible.
/// </summary>
public sealed class PrebuiltTrain : Component
{
    public BrickBuildingController_MKTR building = null!;

    public TSG_Tottle conductor = null!;

    // Runs after the building yard has been set up, and before any station detects the train.
    protected override int Order => 100;

    protected override void OnStarted()
    {
        building.SetBuildMode(false);
        building.AssignBricksToMud();
        conductor.Object.IsActive = true;
        conductor.IsDraggable = false;
        if (building.GetFrontTottleAttachPoint(conductor, out var seat)) seat.Attach(conductor);
        TrainLightsController_TSG.Instance.AliveOrNull()?.SetLightsActive(true);
        SceneController_TSG.Instance.ShowNavigationUI();
        SceneController_TSG.Instance.SetDrivingInterfaceActive(true);
    }

    /// <summary>Builds the train: an engine with a cab, a coach and an open carriage, with four free seats in total.</summary>
    public void Build()
    {
        var engine = building.basePlates[0];
        var boiler = AddBrick(Boiler.WithColour(Palette.Poppy), engine, pegOffset: 1);
        AddBrick(Chimney.WithColour(Palette.Honey), boiler, pegOffset: .9f);
        AddBrick(Bell, boiler, pegOffset: -.4f);
        var cab = AddBrick(Cab.WithColour(Palette.Ocean), engine, pegOffset: -1.5f);
        AddBrick(Roof.WithColour(Palette.Honey), cab);

        var coach = AddBrick(Coach.WithColour(Palette.Carrot), building.basePlates[1]);
        AddBrick(Logs, coach, pegOffset: -1);
        AddBrick(Apples, coach, pegOffset: 1.5f);

        var lastCarriage = building.basePlates[2];
        AddBrick(Armchair.WithColour(Palette.Plum), lastCarriage, pegOffset: -1.5f);
        AddBrick(Oranges, lastCarriage);
        AddBrick(Armchair.WithColour(Palette.Poppy), lastCarriage, pegOffset: 1.5f);
    }

    BuildComponent AddBrick(TrainBrick design, BuildComponent support, float pegOffset = 0)
    {
        var sceneObject = Object.Scene.Add(design);
        var brick = sceneObject.Require<BuildComponentProp_MKTR>();
        brick.SetData(building);
        brick.PlaceOn(support, pegOffset);
        sceneObject.IsActive = true;
        return brick;
    }
}
