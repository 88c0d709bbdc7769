using static Mobbi.AtTheVet.PickSceneController;

namespace Mobbi.AtTheVet;

/// <summary>Pet in the pet hotel, which an owner may ask for.</summary>
sealed class PickPet : PracticeFigure
{
    public AnimalType animalType;

    /// <summary>Whether the pet needs a tall box.</summary>
    public bool isTall;

    /// <summary>Distance from the centre of the pet to the tip of its tail, in units.</summary>
    public float tailDistance;

    /// <summary>Picture of the whole pet, for the owner's speech bubble in level 1.</summary>
    public Texture levelOnePicture = null!;

    /// <summary>Picture of the pet's head, for the owner's speech bubble in level 2.</summary>
    public Texture levelTwoPicture = null!;

    /// <summary>Picture of the pet's silhouette, for the owner's speech bubble in level 3.</summary>
    public Texture levelThreePicture = null!;

    public FigureCollisionHandler collisionHandler = null!;
    public string positiveSound = "";
    public string negativeSound = "";

    /// <summary>Whether the owner is spinning around with the pet. The pet does not turn its head in the meantime.</summary>
    public bool IsSwinging { get; set; }

    /// <summary>Returns the picture of the pet for the owner's speech bubble in a level. From level 4, the picture is random.</summary>
    /// <param name="level">Number of the level, starting at 1.</param>
    public Texture GetPicture(int level) => level switch
    {
        1 => levelOnePicture,
        2 => levelTwoPicture,
        3 => levelThreePicture,
        _ => GameRandom.Pick([levelOnePicture, levelTwoPicture, levelThreePicture]),
    };

    /// <summary>Coroutine that makes the pet hop out of its box and run to its owner.</summary>
    /// <param name="person">Owner of the pet.</param>
    public IEnumerator<Wait> RunTo(FigureTask task, PickTottle person)
    {
        if (IsAttached) yield return HopTo(task, () => GetFloorPosition(0, -2.75f), seconds: .35f, height: .75f);
        yield return task.TurnTo(person.Transform);
        yield return task.Seek(person.Transform, stoppingDistance: 2, doRun: true);
    }

    /// <summary>Coroutine that makes the pet run around and then off-screen to the left, where it is destroyed.</summary>
    /// <param name="floorPosition">Position on the floor that determines the depth at which the pet leaves the screen.</param>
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
