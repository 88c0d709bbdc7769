namespace Mobbi.SoundsOfSummer;

/// <summary>Swimming pool with water that splashes when tapped.</summary>
sealed class PoolWater(SubScene scene)
{
    // X coordinate of the pool's left edge. The pool extends beyond the screen to the right and to the front.
    public const float PoolLeft = .55f;

    const float PoolFront = -6;
    const float PoolBack = 3.4f;
    public const float WaterLevel = .06f;

    /// <summary>Adds the pool to the terrace, and returns its water component.</summary>
    public Water Build()
    {
        const float Width = 16;
        const float Depth = PoolBack - PoolFront;
        var basin = scene.Add("Pool", new(PoolLeft, 0, PoolFront));
        basin.AddPart("Coping", PoolToys.CreatePoolEdge(Width, Depth));
        basin.AddPart("Ground", PoolToys.CreatePoolFloor(Width, Depth));
        return AddWater(basin, Width, Depth);
    }

    /// <summary>Adds the pool's water surface, which splashes when tapped.</summary>
    Water AddWater(SceneObject basin, float width, float depth)
    {
        var surface = basin.AddChild("Surface", new(width / 2, WaterLevel, depth / 2));
        var renderer = surface.AddRenderer(Model.Create(mesh => mesh.AddBoxTop(width, depth, edgeRadius: .01f)), RenderRole.Water);
        renderer.Colour = new(0x4CD6F5);
        renderer.Opacity = .72f;
        surface.AddTouchArea(new Vector3(width, .1f, depth));
        var water = surface.Add<Water>();
        water.waterLevel = WaterLevel;
        var touchInput = surface.Add<MobbiTouchInput>(static input =>
        {
            input.isLongPressable = false;
            input.isDraggable = false;
        });
        touchInput.OnTouchOrLenientTap += water.HandleTouch;
        surface.Add<SwipeSurface>();
        surface.Add<ParticleFloor>().pattern = Pattern.Water(renderer.Colour);
        water.splashController = scene.Add(SplashPrefabs.Splashes).Require<SplashController>();
        return water;
    }
}
