namespace Mobbi.OnTheRoad;

/// <summary>Plays the music of the camper who holds the guitar.</summary>
sealed class GuitarMusic(StopForTheNightSceneController camp)
{
    Coroutine? singing;

    /// <summary>Starts the guitar music of the given camper.</summary>
    public void Start(StopForTheNightTottle player) => camp.Restart(ref singing, Play(player));

    /// <summary>Stops the guitar music of the given camper.</summary>
    public void Stop(StopForTheNightTottle player)
    {
        singing?.Stop();
        Sound.Stop(player.song, player.Transform);
    }

    /// <summary>Coroutine that plays the camper's guitar music in a loop.</summary>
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
