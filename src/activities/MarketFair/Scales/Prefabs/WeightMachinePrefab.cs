using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Mobbi.MarketFair;

/// <summary>Builds the machine that dispenses weights in different colours, one at a time.</summary>
sealed class WeightMachinePrefab(MarketFairSubScene scene, WATW_SceneController controller)
{
    /// <summary>Adds the machine to the marquee.</summary>
    public void Build()
    {
        Vector3 position = new(4.7f, 0, .2f);
        var machine = scene.AddToyRoot("Machine", position);
        machine.AddRenderer(WeightMachine.Body);
        var rim = machine.AddPart("Lips", WeightMachine.Rim);
        machine.AddTouchArea(new Vector3(4, 2, 2.6f), new(0, 1, 0));
        machine.AddTapResponse(SFX.default_spring_03);
        controller.brickRespawn = machine.Add<WATW_BrickRespawn>(dispenser =>
        {
            dispenser.brickPrefab = AddWeight();
            dispenser.respawnPoint = scene.AddMarker("New weight", position.Add(y: .4f));
            var waitingPosition = position with { Y = (WeightMachine.Height - .4f) / 2, Z = 0 };
            dispenser.attachPoint = scene.AddAttachPoint<AttachPoint>("Waiting weight", waitingPosition, isSeat: false);
            dispenser.brickColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Plum];
            dispenser.dispenserMaterials = [rim.Require<ModelRenderer>()];
        });
    }

    WATW_KiroBrick AddWeight()
    {
        const float Width = WeightMachine.WeightWidth;
        const float Height = WeightMachine.WeightHeight;
        var sceneObject = scene.AddToyRoot("Weight", default, yaw: 180);
        sceneObject.IsActive = false;
        var visual = sceneObject.AddPart("Look", WeightMachine.Weight, angles: new(0, 180, 0));
        sceneObject.AddStandingCollider(new(Width, Height, 2));
        var top = sceneObject.AddChild("Top", new(0, Height, 0)).Add<BuildAttachPoint>(static point => point.snapDistance = .13f);
        var brick = sceneObject.Add<WATW_KiroBrick>(weight => weight.skin = visual.Require<ModelRenderer>());
        brick.SetUpDragging();
        var component = sceneObject.AddBuildComponent(BaseType.Two);
        component.attachPointVariations = [new() { BaseTypeID = BaseType.Two, BuildAttachPoints = [top] }];
        return brick;
    }
}
