using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Sounds of bricks that click together, come apart and are sucked up.</summary>
public static class BuildingSounds
{
    /// <summary>Adds these sounds to a building, and makes its bricks shake before they are removed.</summary>
    public static BrickBuilding WithSounds(this BrickBuilding building)
    {
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.Clip("brick_click");
        building.unclickAudioClip = Sound.Clip("brick_Unclick");
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.Clip("brick_vacuum_loop");
        building.suckInClips = [Sound.Clip("mobbi_pop"), Sound.Clip("pop_01")];
        return building;
    }
}
