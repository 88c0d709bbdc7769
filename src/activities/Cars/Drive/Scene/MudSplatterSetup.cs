using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension method that adds mud splats on the camera lens.</summary>
static class MudSplatterSetup
{
    public static DB_MudSplatterUI AddMudSplatter(this UiRoot canvas)
    {
        Vector2[] positions =
            [new(-620, 330), new(-140, 400), new(330, 300), new(720, 90), new(480, -290), new(-60, -400), new(-680, -330)];
        var mudSplatterUI = canvas.Add<DB_MudSplatterUI>();
        mudSplatterUI.mudSplatterSprites = [.. positions.Select(AddSplat)];
        return mudSplatterUI;

        UiImage AddSplat(Vector2 position, int index)
        {
            var splat = canvas.Rect.AddImage("Mud", SplatPictures.All[index % SplatPictures.All.Count], new(400), position);
            // The colour is brighter than mud, because the splat textures darken it.
            splat.Colour = new Colour(0xC89C60);
            splat.ReceivesTouches = false;
            return splat;
        }
    }
}
