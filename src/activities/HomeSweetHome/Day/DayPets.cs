using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Controls the dog and the cat in the day sub-scene. At noon, they tease and chase each other. In the evening, they go into the house. At
/// night, the cat goes for a walk, and the dog plays peekaboo.
/// </summary>
public sealed class DayPets : Component
{
    public AlarmSystem_ADAY alarm = null!;
    public Animal_ADAY dog = null!;
    public Animal_ADAY cat = null!;

    /// <summary>Waypoints of the cat's walk at night.</summary>
    public Transform[] catNightPath = [];

    /// <summary>Positions where the dog pops up in turn when it plays peekaboo at night.</summary>
    public Transform[] dogPBPoints = [];

    /// <summary>Particle system that plays when the dog pops up at a new position.</summary>
    public ParticleSystem dogAppearParticles = null!;

    readonly NoonChase noonChase;

    /// <summary>Index of the dog's current position in <see cref="dogPBPoints"/>.</summary>
    int dogPointIndex;

    public DayPets() => noonChase = new(this);

    public Animal_ADAY[] AllPets => [dog, cat];

    /// <summary>Places the pets for the start of a time of day, either asleep or awake.</summary>
    public void PlacePets(DayTime time)
    {
        bool isNight = time is DayTime.Night;
        if (isNight) dogPointIndex = 0;
        dog.AppearAt(isNight ? dogPBPoints[dogPointIndex] : dog.initialPosition, isAsleep: time is DayTime.Morning or DayTime.Noon);
        cat.AppearAt(cat.initialPosition, isAsleep: time is not DayTime.Evening);
    }

    /// <summary>Makes a pet respond to a tap, depending on the time of day.</summary>
    public void ReactToTap(Animal_ADAY pet)
    {
        switch (alarm.CurrentDayTime)
        {
            case DayTime.Noon:
                noonChase.Start(pet);
                break;
            case DayTime.Evening:
                pet.StartTaskOnTap(pet.GoHome);
                break;
            case DayTime.Night when pet == cat:
                cat.OpenEyes();
                cat.StartTaskOnTap(task => cat.WalkAlong(task, catNightPath));
                break;
            case DayTime.Night:
                MoveDogToNextPoint();
                break;
            default:
                pet.OpenEyes();
                break;
        }
    }

    /// <summary>Makes the pets start running around with the kids, one after another. Called when a kid gets out of the car.</summary>
    public void RunWithChildren()
    {
        var freePets = AllPets.Where(static pet => pet is { IsInside: false, IsBusy: false, IsDragging: false });
        foreach (var (i, pet) in freePets.Index()) pet.StartTask(task => pet.RunWithChildren(task, delay: i + 1));
    }

    protected override void OnStarted()
    {
        foreach (var pet in AllPets)
        {
            pet.OnDragBegin += (_, _) => HandleDragBegin(pet);
            pet.OnDragEnd += (_, _) => HandleDragEnd();
        }
    }

    /// <summary>Wakes a pet when the player starts to drag it. At noon, also makes the other pet follow it.</summary>
    void HandleDragBegin(Animal_ADAY pet)
    {
        pet.OpenEyes();
        if (alarm.CurrentDayTime is DayTime.Noon) noonChase.StartFollowing(pet);
    }

    void HandleDragEnd()
    {
        noonChase.CancelFollowing();
        if (alarm.CurrentDayTime is DayTime.Noon) noonChase.End();
    }

    /// <summary>Makes the dog vanish and pop up at the next position in <see cref="dogPBPoints"/>.</summary>
    void MoveDogToNextPoint()
    {
        dogPointIndex = (dogPointIndex + 1) % dogPBPoints.Length;
        var target = dogPBPoints[dogPointIndex];
        dog.AppearAt(target, isAsleep: false);
        dogAppearParticles.Transform.Position = target.Position.Add(y: .8f);
        dogAppearParticles.Play();
        Sound.PlayIfIdle(SFX.default_starAppear, dog.Transform);
        dog.Laugh();
    }
}
