using static Mobbi.AtTheVet.PickSceneController;

namespace Mobbi.AtTheVet;

/// <summary>Component for a pet in the pet hotel, which an owner may ask for.</summary>
sealed class PickPet : PracticeFigure
{
    public AnimalType animalType;

    /// <summary>Whether the pet needs a tall box in the pet hotel.</summary>
    public bool isTall;

    /// <summary>Distance from the centre of the pet to the end of its tail, in units.</summary>
    public float tailDistance;

    /// <summary>Texture of the whole pet, which the owner's speech bubble shows in the first level.</summary>
    public Texture levelOnePicture = null!;

    /// <summary>Texture of the pet's head, which the owner's speech bubble shows in the second level.</summary>
    public Texture levelTwoPicture = null!;

    /// <summary>Texture of the pet's silhouette, which the owner's speech bubble shows in the third level.</summary>
    public Texture levelThreePicture = null!;

    public FigureCollisionHandler collisionHandler = null!;
    public string positiveSound = "";
    public string negativeSound = "";

    /// <summary>Whether the owner is spinning with the pet. While true, the pet does not turn its head.</summary>
    public bool IsSwinging { get; set; }

    /// <summary>
    /// Returns the picture of the pet that the owner's speech bubble shows in a level. From level 4, the picture is random.
    /// </summary>
    /// <param name="level">Number of the level, starting with 1.</param>
    public Texture GetPicture(int level) => level switch
    {
        1 => levelOnePicture,
        2 => levelTwoPicture,
        3 => levelThreePicture,
        _ => GameRandom.Pick([levelOnePicture, levelTwoPicture, levelThreePicture]),
    };

    /// <summary>Coroutine in which the pet hops out of its box and runs to a person.</summary>
    public IEnumerator<Wait> RunTo(FigureTask task, PickTottle person)
    {
        if (IsAttached) yield return HopTo(task, () => GetFloorPosition(0, -2.75f), seconds: .35f, height: .75f);
        yield return task.TurnTo(person.Transform);
        yield return task.Seek(person.Transform, stoppingDistance: 2, doRun: true);
    }

    /// <summary>Coroutine in which the pet runs around and then off the left edge of the screen, where it is destroyed.</summary>
    /// <param name="floorPosition">Position on the floor at whose depth the pet leaves the screen.</param>
    public IEnumerator<Wait> RunOff(FigureTask task, Vector3 floorPosition)
    {
        IsTouchable = false;
        yield return task.Step(onComplete => Wander(duration: 3, doRun: true, onComplete));
        this.Require<SteeredAiAgent>().IgnoreBounds = true;
        var exit = Object.Scene.Add("Pet exit point", Camera.GetCameraOf(this).GetLeftEdge(floorPosition, distance: 2));
        try
        {
            yield return task.Seek(exit.Transform, stoppingDistance: .35f, doRun: true);
        }
        finally { exit.Destroy(); }
        NextFrame(Object.Destroy);
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, PetZ));

    // Has no effect, because <see cref="PickSceneController"/> handles taps on the pet.
    protected override void HandleTap() { }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsSwinging) ResetNeck();
    }
}
