using Mobbi;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Extension methods that add a vacuum cleaner button, which removes all bricks from a building.</summary>
public static class VacuumButton
{
    // Icon for a round button: bricks that are sucked into a hose.
    static readonly Texture hoseIcon = Texture.FromSvg("""
        <svg viewBox="0 0 128 128" fill="none" stroke="#fff" stroke-linecap="round" stroke-linejoin="round">
        <path d="M96 28Q110 12 126 12" stroke-width="24"/><path d="M58 22 102 66 110 20Z" fill="#fff" stroke-width="10"/>
        <g stroke-width="6"><path d="M3 90h56v34H3ZM11 90v-10h13v10M38 90v-10h13v10" fill="#E8402C"/>
        <path d="M74 80 101 92 90 118 63 106Z" fill="#2C7BE0"/><path d="M32 38 57 49 46 74 21 63Z" fill="#FFC914"/></g></svg>
        """, width: 128, height: 128);

    // Texture of a complete button: a brick that is sucked into the nozzle.
    static readonly Texture nozzleButton = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" fill="#fff" stroke="#fff"
        stroke-linecap="round" stroke-linejoin="round">
        <circle cx="80" cy="84" r="74" fill="#55307a" stroke="none"/><circle cx="80" cy="77" r="74" fill="#7b4ba6" stroke="none"/>
        <path d="M70 22 H90 V40 L112 60 H48 L70 40 Z" stroke-width="8"/><path d="M42 80 L46 96 M118 80 L114 96" stroke-width="7"/>
        <g transform="rotate(-12 80 108)" fill="#ffd22e" stroke="none"><rect x="56" y="96" width="48" height="30" rx="6"/>
        <rect x="61" y="86" width="15" height="14" rx="4"/><rect x="84" y="86" width="15" height="14" rx="4"/></g></svg>
        """, width: 240, height: 240);

    /// <summary>
    /// Adds a round button for removing all bricks from a building. Enabled only while there are bricks to remove. The caller must connect
    /// it to <see cref="BrickBuilding.Reset"/>.
    /// </summary>
    /// <param name="position">Position relative to the top right corner of the screen.</param>
    internal static UiButton AddVacuumButton(this UiRect screen, BrickBuilding building, Vector2 position, Colour colour, float size)
    {
        var button = screen.AddRoundButton("Vacuum", hoseIcon, colour, size, position, new(1, 1));
        building.resetButton = button;
        return button;
    }

    /// <summary>Adds a vacuum cleaner button that removes all bricks from a building area.</summary>
    /// <param name="place">Component that implements <see cref="Mobbi.IActiveSceneCheck"/>, or null if the scene is always active.</param>
    public static T AddVacuumButton<T>(this UiRect screen, string name, BrickBuildingController building, float size, Vector2 position,
        Vector2 anchor, Component? place = null) where T : BrickBuildingClearBricksUI, new()
    {
        var picture = screen.AddImage(name, nozzleButton, new(size), position, anchor);
        var vacuum = picture.Object.Add<T>(vacuum =>
        {
            vacuum.sceneCheckObject = place;
            vacuum.brickBuildingController = building;
            vacuum.clearBricksImage = picture;
        });
        picture.Object.Add<UiButton>().Clicked += vacuum.ClearBricks;
        return vacuum;
    }
}
