namespace Mobbi.HomeSweetHome;

/// <summary>Chasing game of the dog and the cat at noon, after which both sleep.</summary>
sealed class NoonChase(DayPets pets)
{
    /// <summary>Delay before the other pet follows a dragged one, in seconds.</summary>
    const float FollowDelay = 1;

    Coroutine? following;

    /// <summary>Starts the game: a pet teases the other one, both run around, and then they sleep.</summary>
    public void Start(Animal_ADAY pet) => pet.StartTask(task => TeaseOtherPet(task, pet, GetOtherPet(pet)));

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

    /// <summary>Makes the other pet follow a pet that the player is dragging.</summary>
    public void StartFollowing(Animal_ADAY draggedPet)
    {
        var other = GetOtherPet(draggedPet);
        pets.After(ref following, FollowDelay, () =>
        {
            if (!other.IsDragging) other.StartTask(task => other.Follow(task, draggedPet));
        });
    }

    /// <summary>Prevents the other pet from following, unless it has already started.</summary>
    public void CancelFollowing() => following?.Stop();

    /// <summary>Ends the game: both pets return to their initial positions and sleep, as soon as they are idle.</summary>
    public void End()
    {
        foreach (var pet in pets.AllPets)
        {
            if (!pet.IsDragging) pet.WhenIdle(() => pet.StartTask(task => pet.ReturnToInitialPosition(task, sleeps: true)));
        }
    }
}
