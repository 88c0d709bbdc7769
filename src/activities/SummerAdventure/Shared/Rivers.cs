namespace Mobbi.SummerAdventure;

/// <summary>Extension methods that add rivers to a sub-scene. They flow from left to right.</summary>
static class Rivers
{
    const float Length = 70;
    const float Depth = 1;

    /// <summary>Adds a river with its bed. The water splashes when tapped.</summary>
    /// <param name="nearZ">Z coordinate of the bank nearer to the camera.</param>
    /// <param name="farZ">Z coordinate of the bank further from the camera.</param>
    /// <param name="bed">Colour of the river bed.</param>
    /// <param name="water">Colour of the water.</param>
    public static void AddRiver(this SubScene scene, float nearZ, float farZ, Colour bed, Colour water, SA_SplashController splashes)
    {
        Vector3 centre = new(0, 0, (nearZ + farZ) / 2);
        float width = farZ - nearZ;
        scene.Add("River bed", centre with { Y = -Depth }).AddRenderer(CreateSheet(width, bed), RenderRole.Backdrop);
        scene.Add("River", centre).AddWater(width, water, splashes);
    }

    /// <summary>Adds streaks of foam that drift to the right, between two z coordinates.</summary>
    public static RiverFoam AddFoam(this SubScene scene, float nearZ, float farZ)
    {
        const int StreakCount = 15;
        const float StreakSpacing = 1.6f;
        var foam = scene.Add<RiverFoam>(new(0, .03f, 0), name: "Foam");
        for (int i = 0; i < StreakCount; i++)
        {
            // Low-discrepancy sequence based on the golden ratio. It spreads the streaks evenly, without a visible pattern.
            float z = float.Lerp(nearZ, farZ, i * .618f % 1);
            foam.Object.AddPart("Streak", RiverToys.FoamStreak, new(i * StreakSpacing - foam.halfLength, 0, z));
        }
        return foam;
    }

    /// <summary>Adds a touch input component that detects only taps.</summary>
    public static MobbiTouchInput AddTapInput(this SceneObject sceneObject) => sceneObject.Add<MobbiTouchInput>(static input =>
    {
        input.isLongPressable = false;
        input.isDraggable = false;
    });

    static void AddWater(this SceneObject surface, float width, Colour colour, SA_SplashController splashes)
    {
        var renderer = surface.AddRenderer(CreateSheet(width, Paint.Tinted), RenderRole.Water);
        renderer.Colour = colour;
        renderer.Opacity = .76f;
        surface.AddTouchArea(new Vector3(Length, .06f, width));
        var river = surface.Add<RiverSurface>(component => component.splashController = splashes);
        surface.AddTapInput().OnTouchOrLenientTap += river.HandleTouch;
        surface.Add<SwipeSurface>();
        surface.Add<ParticleFloor>().pattern = Pattern.Water(colour);
    }

    static Model CreateSheet(float width, Paint paint) =>
        Model.Create(mesh => mesh.SetPaint(paint).AddBoxTop(Length, width, edgeRadius: .01f));
}
