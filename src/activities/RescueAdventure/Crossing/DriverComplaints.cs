namespace Mobbi.RescueAdventure;

/// <summary>Complaints of a driver who waits at the pedestrian crossing. They get angrier the longer the driver waits.</summary>
sealed class DriverComplaints(StopAndGoVehicle vehicle)
{
    /// <summary>Makes the driver complain, with a sound and a gesture that depend on the level of impatience.</summary>
    /// <param name="isAtFront">Whether the vehicle is the first at the stop line. Only the driver of the first vehicle honks.</param>
    public void Complain(AgitationLevel level, bool isAtFront)
    {
        switch (level)
        {
            case AgitationLevel.Low:
                vehicle.audioSource.PlayOneShot(vehicle.helloAudio);
                vehicle.driverAnimator.SetTrigger("Wave");
                break;
            case AgitationLevel.Medium:
                Sigh();
                vehicle.driverAnimator.SetTrigger("Wave");
                break;
            default:
                ComplainAngrily(isAtFront);
                break;
        }
    }

    void ComplainAngrily(bool isAtFront)
    {
        bool wantsToHonk = GameRandom.Happens(.75f);
        if (!wantsToHonk) Sigh();
        else if (isAtFront) vehicle.audioSource.PlayOneShot(vehicle.beepAudio);
        vehicle.driverAnimator.SetTrigger(GameRandom.Happens(.5f) ? "Angry" : "Wave");
    }

    void Sigh() => vehicle.audioSource.PlayOneShot(GameRandom.Pick(vehicle.frustratedAudio));
}
