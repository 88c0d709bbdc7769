namespace Mobbi.RacingCars;

/// <summary>
/// Extension method that adds the water and banana splats that cover the screen when the car hits a puddle or a banana peel.
/// </summary>
static class ScreenSplats
{
    public static ScreenSplatEffect_GPRX AddSplats(this Scene scene, UiRoot canvas, TransitionData view)
    {
        Vector2[] positions = [new(-330, 110), new(260, 150), new(-60, -60), new(400, -120)];
        return canvas.Object.Add<ScreenSplatEffect_GPRX>(component =>
        {
            component.water = scene.Add<ScreenSplat>(name: "Water");
            component.water.transitionData = view;
            component.bananaSplatImages = [.. positions.Select(AddBananaSplat)];
        });

        UiImage AddBananaSplat(Vector2 position)
        {
            var splat = canvas.Rect.AddImage("Banana", BananaSplat.Picture, new(250), position);
            splat.ReceivesTouches = false;
            return splat;
        }
    }
}
