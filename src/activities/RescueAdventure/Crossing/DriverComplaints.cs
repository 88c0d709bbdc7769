namespace Mobbi.RescueAdventure;

/// <summary>Complaints of a driver who waits at the pedestrian crossing. They get angrier the longer the driver waits.</summary>
sealed class DriverComplaints(StopAndGoVehicle vehicle)
{
    /// <summary>Plays a complaint for a level of impatience.</summary>
    /// <param name="isAtFront">Whether the vehicle is the first at the stop line, whose driver also blows the horn.</param>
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
