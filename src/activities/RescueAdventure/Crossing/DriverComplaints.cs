namespace Mobbi.RescueAdventure;

/// <summary>Complaints of a driver waiting at the pedestrian crossing. They get angrier over time.</summary>
sealed class DriverComplaints(StopAndGoVehicle vehicle)
{
    /// <summary>Plays a complaint of the driver: a sound and a gesture that match the impatience level.</summary>
    /// <param name="isAtFront">Whether the vehicle is first at the stop line. Only the first driver honks.</param>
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
