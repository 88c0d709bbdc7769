using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Brick sounds: clicking together, coming apart and being vacuumed up.</summary>
public static class BuildingSounds
{
    /// <summary>Adds the brick sounds to a building, and a shake animation for bricks that are about to be removed.</summary>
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
