using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Mobbi.MarketFair;

/// <summary>Builds the large brass balance scale, with a needle and two pans: one for the vegetable and one for the weights.</summary>
sealed class ScalePrefab(MarketFairSubScene scene, WATW_SceneController controller)
{
    /// <summary>Adds the scale to the marquee.</summary>
    public void Build()
    {
        var body = scene.AddToyRoot("Scale");
        body.AddRenderer(ScalesToys.Body);
        body.AddTouchArea(new Vector3(4.6f, 3.6f, 2.4f), new(0, 1.8f, 0));
        var beam = body.AddChild("Beam", new(0, ScalesToys.BeamHeight, 0));
        beam.AddRenderer(ScalesToys.Beam);
        // The needle leans towards the heavier side.
        var needle = body.AddChild("Pivot", new(0, ScalesToys.DialHeight, -1.36f), new(0, 180, 0)).AddPart("Needle", ScalesToys.Needle);
        var building = AddBuilding(beam);
        building.scale = body.Add<WATW_Scale>(scale =>
        {
            scale.scaleGroup = beam.Transform;
            scale.brickBuildingController = building;
            scale.breakDirection = scene.AddMarker("Brick launch target", new(-5.2f, 7, 0));
            scale.dustParticle = scene.AddBurst(ParticleEffect.Dust, new(-ScalesToys.PanOffset, .2f, -1), beam.Transform, scale: .6f);
            scale.magicParticle = scene.AddBurst(ParticleEffect.Stars, new(0, .4f, -1), beam.Transform, scale: 1.4f);
            scale.arrow = needle.Add<WATW_ScaleArrow>(arrow => arrow.arrow = needle.Transform);
        });
        controller.scale = building.scale;

        // This area prevents touches that miss a high stack from changing the sub-scene.
        scene.Add("Air above the pans", new(0, 2.5f, 4.1f)).AddTouchArea(new Vector3(7.2f, 4.2f, .1f)).Add<PlayingField>();
    }

    // Adds the component that manages the vegetable and the weights on the two pans of the scale.
    WATW_BrickBuildController AddBuilding(SceneObject beam)
    {
        controller.veggieAttachpoint = AddAttachPoint(-ScalesToys.PanOffset);
        var plate = beam.Add<BasePlate>(basePlate => basePlate.attachPointVariations =
        [
            new() { BaseTypeID = BaseType.One, BuildAttachPoints = [controller.veggieAttachpoint] },
            new() { BaseTypeID = BaseType.Two, BuildAttachPoints = [AddAttachPoint(ScalesToys.PanOffset)] },
        ]);
        var building = scene.Add<WATW_BrickBuildController>(name: "Building");
        controller.brickBuildingController = building;
        building.basePlates = [plate];
        return building;

        BuildAttachPoint AddAttachPoint(float x) => beam.AddChild("Place", new(x, .14f, 0), new(0, 180, 0))
            .Add<BuildAttachPoint>(static point => point.snapDistance = .13f);
    }
}
