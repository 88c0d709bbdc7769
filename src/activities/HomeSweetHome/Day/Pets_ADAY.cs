using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// What the dog and the cat do together. At noon, when the others are away, they tease and chase each other; in the evening they go in with
/// the family; at night the cat strolls about, and the dog plays peekaboo.
/// </summary>
public sealed class Pets_ADAY : Component
{
    public AlarmSystem_ADAY alarm = null!;
    public Animal_ADAY dog = null!;
    public Animal_ADAY cat = null!;
    public Transform[] catNightPath = [];

    /// <summary>Where the dog pops up at night.</summary>
    public Transform[] dogPBPoints = [];

    public ParticleSystem dogMagic = null!;

    Coroutine? following;
    int peek;

    public Animal_ADAY[] Both => [dog, cat];

    /// <summary>Where that time of day begins for them.</summary>
    public void PlacePets(DayTime time)
    {
        dog.AppearAt(time is DayTime.Night ? dogPBPoints[peek = 0] : dog.initialPosition,
            isAsleep: time is DayTime.Morning or DayTime.Noon);
        cat.AppearAt(cat.initialPosition, isAsleep: time is not DayTime.Evening);
    }

    /// <summary>One has been tapped.</summary>
    public void React(Animal_ADAY pet)
    {
        switch (alarm.CurrentDayTime)
        {
            case DayTime.Noon:
                pet.Do(task => Tease(task, pet, OtherThan(pet)));
                break;
            case DayTime.Evening:
                pet.Do(pet.GoHome);
                break;
            case DayTime.Night when pet == cat:
                cat.OpenEyes();
                cat.Do(task => cat.Stroll(task, catNightPath));
                break;
            case DayTime.Night:
                PopUp();
                break;
            default:
                pet.OpenEyes();
                break;
        }
    }

    /// <summary>With the children who have come home, one after the other.</summary>
    public void RunAlong()
    {
        float delay = 1;
        foreach (var pet in Both.Where(static pet => pet is { IsInside: false, IsBusy: false, IsDragging: false }))
        {
            float wait = delay++;
            pet.Do(task => pet.RunAlong(task, wait));
        }
    }

    protected override void OnStarted()
    {
        foreach (var pet in Both)
        {
            pet.OnDragBegin += (_, _) => HandleDragBegin(pet);
            pet.OnDragEnd += (_, _) => HandleDragEnd();
        }
    }

    Animal_ADAY OtherThan(Animal_ADAY pet) => pet == cat ? dog : cat;

    /// <summary>First it teases the other; then both run until they are tired.</summary>
    static IEnumerator<Wait> Tease(FigureTask task, Animal_ADAY pet, Animal_ADAY other)
    {
        pet.OpenEyes();
        yield return task.Seek(other.Transform, 1.2f);
        other.OpenEyes();
        other.Freak();
        yield return task.Gesture(pet.Laugh);
        if (!other.IsDragging) other.Do(run => other.Chase(run, 1));
        yield return Wait.For(pet.Chase(task, 0));
    }

    /// <summary>At noon the other does not let it out of sight.</summary>
    void HandleDragBegin(Animal_ADAY pet)
    {
        pet.OpenEyes();
        if (alarm.CurrentDayTime is not DayTime.Noon) return;
        var other = OtherThan(pet);
        After(ref following, 1, () =>
        {
            if (!other.IsDragging) other.Do(task => other.Follow(task, pet));
        });
    }

    void HandleDragEnd()
    {
        following?.Stop();
        if (alarm.CurrentDayTime is not DayTime.Noon) return;
        foreach (var animal in Both)
            if (!animal.IsDragging) animal.WhenIdle(() => animal.Do(task => animal.GoBack(task, sleeps: true)));
    }

    /// <summary>The dog is gone, and looks out from behind something else.</summary>
    void PopUp()
    {
        var target = dogPBPoints[peek = (peek + 1) % dogPBPoints.Length];
        dog.AppearAt(target, isAsleep: false);
        dogMagic.Transform.Position = target.Position.Add(y: .8f);
        dogMagic.Play();
        Sound.PlayIfIdle(SFX.default_starAppear, dog.Transform);
        dog.Laugh();
    }
}
