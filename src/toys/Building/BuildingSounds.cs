using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Sounds of bricks that click together, come apart and are sucked up.</summary>
public static class BuildingSounds
{
    /// <summary>Plays the sounds of bricks in a building, and makes its bricks shake before they are removed.</summary>
    public static BrickBuilding WithSounds(this BrickBuilding building)
    {
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_Unclick");
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        return building;
    }
}
