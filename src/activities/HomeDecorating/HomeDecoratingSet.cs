using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.HomeDecorating;

namespace Mobbi.HomeDecorating;

/// <summary>
/// Registers the home decorating play set, in which the player builds in the kitchen, paints a wall, and hangs up photos.
/// </summary>
public static class HomeDecoratingSet
{
    /// <summary>Prefab of a small painted wall for the menu picture of the home decorating play set.</summary>
    public static IPrefab PaintedWall { get; } = new InteractiveToy("Painted wall", static sceneObject =>
    {
        const int Rows = 5;
        Vector2 size = new(1.1f, .86f);
        var model = BedroomToys.CreateWallBrick(size);
        Colour[] colours = [Palette.Honey, new(0xFF7FB0), new(0x45D2C8), new(0xFF8A4C), new(0xB6A0EA)];
        for (int row = 0; row < Rows; row++)
            for (int column = -2; column <= 2; column++)
            {
                var colour = colours[(column + 2 + 2 * row) % colours.Length];
                var position = new Vector3(column * size.X, (row + .5f) * size.Y, 0);
                sceneObject.AddChild("Brick", position).WithModel(model, colour);
            }
    });

    public static void Register()
    {
        DecorSounds.Book.Install();
        PlaySet.Register("HomeDecorating", static () => new HomeDecoratingScene(),
            ("Kitchen", static () => new KitchenScene(), new(Text.KC_header, Goal.iq_play_out_routines)),
            ("Bedroom", static () => new BedroomScene(), new(Text.BD_header, Goal.iq_creative_solutions)),
            ("Photos", static () => new PhotosScene(), new(Text.PW_header, Goal.eq_expressing_yourself)));
    }
}
