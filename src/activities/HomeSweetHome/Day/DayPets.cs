using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component that controls the dog and the cat in the day sub-scene. At noon, they tease and chase each other. In the evening, they go into
/// the house. At night, the cat walks around, and the dog plays peekaboo.
/// </summary>
public sealed class DayPets : Component
{
    public AlarmSystem_ADAY alarm = null!;
    public Animal_ADAY dog = null!;
    public Animal_ADAY cat = null!;

    /// <summary>Waypoints of the path on which the cat walks at night.</summary>
    public Transform[] catNightPath = [];

    /// <summary>Positions at which the dog appears one after the other when it plays peekaboo at night.</summary>
    public Transform[] dogPBPoints = [];

    /// <summary>Particle system that is played when the dog appears at a new position.</summary>
    public ParticleSystem dogAppearParticles = null!;

    readonly NoonChase noonChase;

    /// <summary>Index of the dog's current position in <see cref="dogPBPoints"/>.</summary>
    int dogPointIndex;

    public DayPets() => noonChase = new(this);

    public Animal_ADAY[] AllPets => [dog, cat];

    /// <summary>Moves the pets to their positions for the start of a time of day.</summary>
    public void PlacePets(DayTime time)
    {
        bool isNight = time is DayTime.Night;
        if (isNight) dogPointIndex = 0;
        dog.AppearAt(isNight ? dogPBPoints[dogPointIndex] : dog.initialPosition, isAsleep: time is DayTime.Morning or DayTime.Noon);
        cat.AppearAt(cat.initialPosition, isAsleep: time is not DayTime.Evening);
    }

    /// <summary>Makes a pet react to a tap. The reaction depends on the time of day.</summary>
    public void ReactToTap(Animal_ADAY pet)
    {
        switch (alarm.CurrentDayTime)
        {
            case DayTime.Noon:
                noonChase.Start(pet);
                break;
            case DayTime.Evening:
                pet.StartTask(pet.GoHome);
                break;
            case DayTime.Night when pet == cat:
                cat.OpenEyes();
                cat.StartTask(task => cat.WalkAlong(task, catNightPath));
                break;
            case DayTime.Night:
                MoveDogToNextPoint();
                break;
            default:
                pet.OpenEyes();
                break;
        }
    }

    /// <summary>Makes the pets run around with the children, one pet after the other. Called when a child gets out of the car.</summary>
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

    /// <summary>Called when the player starts to drag a pet: wakes the pet. At noon, the other pet follows it.</summary>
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

    /// <summary>Makes the dog disappear, and reappear at the next position of <see cref="dogPBPoints"/>.</summary>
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
