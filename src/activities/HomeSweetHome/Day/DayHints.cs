using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>Idle prompts for the day sub-scene.</summary>
sealed class DayHints(SceneController_ADAY home)
{
    /// <summary>
    /// Prompts the player with a wave from the character to tap next. If there is none, the clock wobbles, or the kids wave from the car
    /// when it is ready to leave.
    /// </summary>
    public void Show()
    {
        if (FindWaitingFigure() is { } waitingFigure) waitingFigure.WaveAtCamera();
        else if (!home.IsReadyToGo) home.alarm.Wobble();
        else
        {
            foreach (var kid in home.kids) kid.WaveAtCamera();
        }
    }

    /// <summary>Returns the character that the player should tap next, or null.</summary>
    RoomTottle? FindWaitingFigure() => home.alarm.CurrentDayTime switch
    {
        DayTime.Morning => Array.Find(home.Passengers, static figure => figure.IsOutside && IsAvailable(figure)),
        DayTime.Evening => FindFamilyMemberOutside() ?? FindPetOutside(),
        _ => null,
    };

    RoomTottle? FindFamilyMemberOutside() =>
        Array.Find([home.HomeWorkingParent, .. home.Passengers], static figure => !figure.IsInside && IsAvailable(figure));

    RoomTottle? FindPetOutside() => Array.Find(home.pets.AllPets, static pet => !pet.IsInside && IsAvailable(pet));

    static bool IsAvailable(RoomTottle figure) => figure is { IsIdle: true, IsBusy: false };
}
