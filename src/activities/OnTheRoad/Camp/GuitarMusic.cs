namespace Mobbi.OnTheRoad;

/// <summary>Plays the music of the camper who holds the guitar.</summary>
sealed class GuitarMusic(StopForTheNightSceneController camp)
{
    Coroutine? singing;

    /// <summary>Starts a camper's guitar music.</summary>
    public void Start(StopForTheNightTottle player) => camp.Restart(ref singing, Play(player));

    /// <summary>Stops a camper's guitar music.</summary>
    public void Stop(StopForTheNightTottle player)
    {
        singing?.Stop();
        Sound.Stop(player.song, player.Transform);
    }

    /// <summary>Coroutine that loops a camper's guitar music.</summary>
    IEnumerator<Wait> Play(StopForTheNightTottle player)
    {
        // A standing camper turns to the camera, so that the player can reach the guitar.
        if (!player.IsAttached) yield return TurnToCamera(player);
        while (true)
        {
            // Restarts the song when it has ended. Has no effect while it is still playing.
            camp.PlaySoundOnTransform(player.song, player.Transform);
            yield return Wait.Seconds(1);
        }
    }

    Coroutine TurnToCamera(StopForTheNightTottle player)
    {
        const float TurnSeconds = .25f;
        var start = player.Transform.Rotation;
        return camp.Over(TurnSeconds, progress =>
            player.Transform.Rotation = Quaternion.Slerp(start, MobbiTottle.FacingCamera, progress));
    }
}
