using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Button with a vacuum cleaner that removes all bricks from a building area.</summary>
public static class VacuumButton
{
    // Icon of the button: a brick that is sucked into the nozzle of a vacuum cleaner.
    static readonly Texture nozzle = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" fill="#fff" stroke="#fff"
        stroke-linecap="round" stroke-linejoin="round">
        <circle cx="80" cy="84" r="74" fill="#55307a" stroke="none"/><circle cx="80" cy="77" r="74" fill="#7b4ba6" stroke="none"/>
        <path d="M70 22 H90 V40 L112 60 H48 L70 40 Z" stroke-width="8"/><path d="M42 80 L46 96 M118 80 L114 96" stroke-width="7"/>
        <g transform="rotate(-12 80 108)" fill="#ffd22e" stroke="none"><rect x="56" y="96" width="48" height="30" rx="6"/>
        <rect x="61" y="86" width="15" height="14" rx="4"/><rect x="84" y="86" width="15" height="14" rx="4"/></g></svg>
        """, width: 240, height: 240);

    /// <summary>Adds a button with a vacuum cleaner that removes all bricks from a building area.</summary>
    /// <param name="place">Component that implements <see cref="Mobbi.IActiveSceneCheck"/>, or null if the scene is always active.</param>
    public static T AddVacuum<T>(this UiRect screen, string name, BrickBuildingController building, float size, Vector2 position,
        Vector2 anchor, Component? place = null) where T : BrickBuildingClearBricksUI, new()
    {
        var picture = screen.AddImage(name, nozzle, new(size), position, anchor);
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
