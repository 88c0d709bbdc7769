namespace Mobbi.FoodFun;

/// <summary>Creates the cake selection wheel.</summary>
static class CakeWheel
{
    /// <summary>Adds the cake selection wheel on its stand, without any cakes.</summary>
    public static CakeSelectionScreen AddTo(FoodFunSubScene scene)
    {
        var screen = scene.Add("Cake wheel", new(0, 4.85f, -2.6f), new(BakingScene.CameraPitch, 0, 0)).Add<CakeSelectionScreen>();
        var wheel = screen.Object.AddChild("Wheel");
        wheel.IsActive = false;
        wheel.AddRenderer(CakeWheelModels.Wheel);
        screen.selectionGroup = wheel.Transform;
        screen.stand = scene.Add("Wheel stand", new(0, 0, -2.3f)).AddRenderer(CakeWheelModels.Stand).Transform;
        screen.foregroundWheelImage = wheel.AddChild("Cover", new(0, 0, -.25f)).AddRenderer(UiTextures.Disc, new(4.1f), order: 2);
        screen.foregroundWheelImage.Colour = ((RgbaColour)Palette.Milk).WithAlpha(0);
        return screen;
    }
}
