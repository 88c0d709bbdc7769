namespace Mobbi.HomeSweetHome;

/// <summary>Game of chase between the dog and the cat at noon. Both fall asleep afterwards.</summary>
sealed class NoonChase(DayPets pets)
{
    /// <summary>Delay before a pet starts to follow the one that the player is dragging, in seconds.</summary>
    const float FollowDelay = 1;

    Coroutine? following;

    /// <summary>Starts the chase: the pet teases the other one, both run around, and then they fall asleep.</summary>
    public void Start(Animal_ADAY pet) => pet.StartTaskOnTap(task => TeaseOtherPet(task, pet, GetOtherPet(pet)));

    Animal_ADAY GetOtherPet(Animal_ADAY pet) => pet == pets.cat ? pets.dog : pets.cat;

    static IEnumerator<Wait> TeaseOtherPet(FigureTask task, Animal_ADAY pet, Animal_ADAY other)
    {
        pet.OpenEyes();
        yield return task.Seek(other.Transform, stoppingDistance: 1.2f);
        other.OpenEyes();
        other.Freak();
        yield return task.PlayGesture(pet.Laugh);
        if (!other.IsDragging) other.StartTask(run => other.Chase(run, delay: 1));
        yield return Wait.For(pet.Chase(task, delay: 0));
    }

    /// <summary>Makes the other pet follow the one that the player is dragging, after a short delay.</summary>
    public void StartFollowing(Animal_ADAY draggedPet)
    {
        var other = GetOtherPet(draggedPet);
        pets.After(ref following, FollowDelay, () =>
        {
            if (!other.IsDragging) other.StartTask(task => other.Follow(task, draggedPet));
        });
    }

    /// <summary>Cancels a pending <see cref="StartFollowing"/>. Has no effect on a pet that is already following.</summary>
    public void CancelFollowing() => following?.Stop();

    /// <summary>Ends the chase. Once idle, both pets run back to their initial positions and fall asleep.</summary>
    public void End()
    {
        foreach (var pet in pets.AllPets)
        {
            if (!pet.IsDragging) pet.WhenIdle(() => pet.StartTask(task => pet.ReturnToInitialPosition(task, sleeps: true)));
        }
    }
}
