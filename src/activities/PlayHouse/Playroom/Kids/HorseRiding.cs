namespace Mobbi.PlayHouse;

/// <summary>Makes a kid ride the rocking horse and do a backflip off it.</summary>
sealed class HorseRiding(PlayroomKid kid)
{
    /// <summary>
    /// Maximum distance from the saddle at which a kid released by the player hops onto the rocking horse, as a fraction of the screen
    /// height.
    /// </summary>
    const float SaddleReach = .15f;

    public bool IsBackflipping { get; private set; }

    PlayroomController Room => kid.room;

    /// <summary>Makes the kid hop into the saddle if the player has released them near it.</summary>
    public void HopOnIfReleasedNearSaddle(PointerEvent pointer)
    {
        var saddle = Camera.GetCameraOf(kid).ToScreen(Room.RockingHorseSnapPeg.Transform.Position).AsVector2();
        float distance = Vector2.Distance(saddle, pointer.Position);
        if (distance < SaddleReach * Screen.Height) kid.Motions.HopOnto(Room.RockingHorseSnapPeg, StartRocking);
    }

    /// <summary>Makes the kid rock along with the horse. Called once the kid is sitting in the saddle.</summary>
    public void StartRocking()
    {
        Room.playroomRockingHorse.BackFlipped = false;
        kid.animator.SetBool("RockingHorse", true);
        kid.Transform.Parent = kid.Seat!.Transform.Parent;
        kid.ObjectOfInterest = Camera.GetCameraOf(kid).Transform;
    }

    /// <summary>Makes the kid do a backflip off the horse.</summary>
    public void BackflipOff()
    {
        if (!IsBackflipping) kid.StartActivity(PlayBackflip());
    }

    IEnumerator<Wait> PlayBackflip()
    {
        const float TakeOffDelay = .5f;
        const float FlightSeconds = .5f;
        IsBackflipping = true;
        try
        {
            kid.animator.SetBool("RockingHorse", false);
            kid.StartNow("RockingHorseBackflip");
            kid.PlayHappyAudio();
            yield return Wait.Seconds(TakeOffDelay);
            kid.LeaveAllMarkers();
            yield return Wait.For(TransformFlights.FlyTo(kid.Transform, Room.rockingHorseBackflipPoint, FlightSeconds, arcHeight: 0));
        }
        finally
        {
            IsBackflipping = false;
        }
        kid.TurnToCamera();
        kid.DanceIfRadioIsOn();
    }
}
