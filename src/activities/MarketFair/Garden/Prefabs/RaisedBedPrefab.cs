namespace Mobbi.MarketFair;

/// <summary>Builds the raised beds and the vegetables that grow in them.</summary>
sealed class RaisedBedPrefab(MarketFairSubScene scene, LEGCSceneController controller, GardenLayout layout)
{
    /// <summary>Adds the raised beds and all vegetables to the garden.</summary>
    public void Build()
    {
        var growSystem = scene.Add<LEGCGrowSystem>(name: "Vegetables");
        controller.growSystem = growSystem;
        growSystem.restPosition = scene.AddMarker("Rest", new(0, -20, layout.BedsZ));
        growSystem.veggieList = [.. Harvest.All.Select(vegetable => GrowingVegetable.AddTo(scene, vegetable))];
        foreach (float x in layout.BedXs)
        {
            var plinth = AddBed(x);
            growSystem.crops.Add(new(plinth, [.. Harvest.All.Select(vegetable => AddSeedPosition(vegetable, x))]));
        }
    }

    LEGCPlinth AddBed(float x)
    {
        const float Height = RaisedBed.Height;
        var bed = scene.AddToyRoot("Bed", new(x, 0, layout.BedsZ));
        bed.AddRenderer(RaisedBed.Model);
        bed.Layer = RaisedBed.Layer;
        bed.AddTouchArea(new Vector3(RaisedBed.Width, Height, RaisedBed.Depth), new(0, Height / 2, 0));
        var parent = bed.Transform;
        return bed.Add<LEGCPlinth>(plinth =>
        {
            plinth.plinthCenter = bed.AddChild("Middle", new(0, Height, 0)).Transform;
            plinth.harvestPosition = scene.AddMarker("Picking position", new(x, 0, layout.LaneZ));
            plinth.plinthBounds = new(x - 1, x + 1);
            plinth.splash = scene.AddBurst(ParticleEffect.Splash, new(0, Height, 0), parent);
            plinth.dustEffect = scene.AddBurst(ParticleEffect.Dust, new(0, Height, 0), parent, scale: .6f);
            plinth.sparkleEffect = scene.AddBurst(ParticleEffect.Sparkles, new(0, Height + .6f, 0), parent, scale: 1.2f);
            plinth.growEffect = scene.AddEffect("Growing", scene.AddBurst(ParticleEffect.Stars, new(0, Height + .4f, -1), parent));
            plinth.wetParticles = [controller.rainBrick.smallRain.Object, controller.rainBrick.bigRain.Object];
        });
    }

    /// <summary>Adds a marker for a vegetable's initial position in a bed, just below the soil.</summary>
    Transform AddSeedPosition(Vegetable vegetable, float x)
    {
        float y = (RaisedBed.Height - vegetable.TotalHeight - GrowingVegetable.GetGreensClearance(vegetable)) / 2;
        return scene.AddMarker($"{vegetable.Name} seed", new(x, y, layout.BedsZ));
    }
}
