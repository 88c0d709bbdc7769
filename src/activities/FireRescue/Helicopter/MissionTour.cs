namespace Mobbi.FireRescue;

/// <summary>
/// Sequence of missions between two helicopter landings: the fire station, then random missions. Empty stretches of the endless landscape
/// separate them.
/// </summary>
sealed class MissionTour(HelicopterHighSceneController game)
{
    /// <summary>Local z position of each mission site under the missions' parent object.</summary>
    public const float SiteOffsetZ = -5;

    const int MissionsPerTour = 4;

    // Minimum and maximum x position of the landscape's middle tile. If the tile passes both within one frame, the landscape has wrapped
    // around.
    static readonly Vector2 minMaxParallaxLooping = new(-14.5f, 14.5f);

    readonly List<HelicopterMission> activeMissions = [];

    // Index of the active mission.
    int missionCount;

    // How often the landscape has wrapped around, less the times in the opposite direction.
    int loopCount;

    /// <summary>Mission shown most recently, even if the landscape is empty now. Null before <see cref="SetUpMissions"/>.</summary>
    public HelicopterMission? ActiveMission { get; private set; }

    /// <summary>Sets up a new random sequence of missions, and shows the fire station.</summary>
    public void SetUpMissions()
    {
        RemoveMissions();
        List<HelicopterMission> templates = [.. game.missions.Where(mission => mission != game.StationMission)];
        templates.Shuffle();
        activeMissions.Add(game.StationMission);
        game.StationMission.SetIsComplete(true);
        foreach (var template in templates.Take(MissionsPerTour)) activeMissions.Add(CopyMission(template));
        missionCount = 0;
        ShowActiveMission();
    }

    /// <summary>
    /// Coroutine that shows the next or previous mission every second time the landscape wraps around. The landscape is empty in between.
    /// </summary>
    public IEnumerator<Wait> SwitchMissionsWithLandscape()
    {
        ParallaxingSpeed.SceneMultiplier = 0;
        float previousX = game.centerParallaxingElement.Position.X;
        while (true)
        {
            float x = game.centerParallaxingElement.Position.X;
            if (x < minMaxParallaxLooping.X && previousX > minMaxParallaxLooping.Y) WrapAround(-1);
            else if (x > minMaxParallaxLooping.Y && previousX < minMaxParallaxLooping.X) WrapAround(1);
            previousX = x;
            yield return Wait.NextFrame;
        }
    }

    void RemoveMissions()
    {
        foreach (var mission in activeMissions.Where(mission => mission != game.StationMission)) mission.Object.Destroy();
        activeMissions.Clear();
    }

    HelicopterMission CopyMission(HelicopterMission template)
    {
        var copy = template.Object.Copy(game.missionGroup, isActive: false);
        copy.Transform.SetLocalTransform(new(0, 0, SiteOffsetZ), Quaternion.Identity, template.Transform.LocalScale);
        return copy.Require<HelicopterMission>();
    }

    void WrapAround(int direction)
    {
        loopCount += direction;
        HideMissions();
        bool isLandscapeEmpty = loopCount % 2 != 0;
        if (isLandscapeEmpty) return;
        missionCount = Utils.Mod(loopCount / 2, activeMissions.Count);
        ShowActiveMission();
    }

    void ShowActiveMission()
    {
        HideMissions();
        ActiveMission = activeMissions[missionCount];
        ActiveMission.Object.IsActive = true;
    }

    void HideMissions()
    {
        foreach (var mission in activeMissions) mission.Object.IsActive = false;
    }
}
