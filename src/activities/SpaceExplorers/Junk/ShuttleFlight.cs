namespace Mobbi.SpaceExplorers;

/// <summary>Shuttle's flight through the lost cargo sub-scene: in from the left, into a rock, and later off to the right.</summary>
sealed class ShuttleFlight(SJ_Controller game)
{
    readonly Vector3 shuttlePosition = game.shuttle.Transform.Position;
    readonly Vector3 rockPosition = game.rock.Position;

    /// <summary>Start position of the shuttle, just off-screen on the left.</summary>
    public Vector3 EntryPosition => Camera.GetCameraOf(game).GetLeftEdge(shuttlePosition, distance: 4.2f);

    Transform Shuttle => game.shuttle.Transform;

    /// <summary>Places the shuttle and the rock before they come into view.</summary>
    /// <param name="hasCrashed">Whether the shuttle hit the rock on an earlier visit.</param>
    public void SetUp(bool hasCrashed)
    {
        // The rock may still be flying away from an earlier crash.
        Tweening.Kill(game.rock);
        Shuttle.SetPose(hasCrashed ? shuttlePosition : EntryPosition, Quaternion.Identity);
        game.rock.Position = rockPosition;
        game.rock.Object.IsActive = !hasCrashed;
    }

    /// <summary>Makes the shuttle fly in from the left until it hits the rock.</summary>
    public Wait FlyToRock()
    {
        game.shuttle.ShowFire();
        var collisionPosition = shuttlePosition + new Vector3(.5f, 0, 0);
        return Wait.For(Shuttle.MoveTo(collisionPosition, seconds: 1.6f).WithEase(Ease.OutQuad));
    }

    /// <summary>Makes the shuttle bounce off the rock, which throws its doors open and frightens the crew.</summary>
    public Wait Crash()
    {
        Sound.RaiseEvent("Shuttle_Crash", Shuttle);
        Sound.RaiseEvent("Shuttle_Alarm", Shuttle);
        game.After(.5f, () => Sound.RaiseEvent("Shuttle_Crew_Shocked", Shuttle));
        game.shuttle.SetPilotExpression(HumanExpression.Surprised, duration: 1.5f);
        CameraEffects.Instance?.ShakeCamera(.3f, zoomEffectMultiplier: 0);
        game.rock.MoveTo(Camera.GetCameraOf(game).GetRightEdge(rockPosition, distance: 3).Add(y: 2), seconds: 2.4f)
            .WhenDone(() => game.rock.Object.IsActive = false);
        game.shuttle.HideFire();
        game.shuttle.OpenDoors();
        Shuttle.PunchRotation(new(0, 0, 9), seconds: 1.4f, vibrato: 4, elasticity: 1);
        return Wait.For(Shuttle.MoveTo(shuttlePosition, seconds: .8f));
    }

    /// <summary>Makes the shuttle fly off-screen to the right.</summary>
    public Wait FlyOn()
    {
        game.shuttle.SetIdle(false);
        game.shuttle.ShowFire();
        var exit = Camera.GetCameraOf(game).GetRightEdge(shuttlePosition, distance: 3);
        return Wait.For(Shuttle.MoveTo(exit, seconds: 1.8f).WithEase(Ease.InQuad));
    }
}
