using static Mobbi.AtTheVet.PickSceneController;

namespace Mobbi.AtTheVet;

/// <summary>A pet that lives in the hotel until somebody wishes for it.</summary>
sealed class PickPet : PracticeFigure
{
    public AnimalType animalType;

    /// <summary>It needs a tall box.</summary>
    public bool isTall;

    /// <summary>From its middle to the end of its tail.</summary>
    public float tailDistance;

    /// <summary>All of it, its head, and its shadow: each is harder to know again.⧉3</summary>
    public Texture levelOnePicture = null!;
    public Texture levelTwoPicture = null!;
    public Texture levelThreePicture = null!;

    public FigureCollisionHandler collisionHandler = null!;
    public string positiveSound = "";
    public string negativeSound = "";

    /// <summary>It is being swung around, and holds its head straight.</summary>
    public bool IsSwinging { get; set; }

    public Texture GetPicture(int level) => level switch
    {
        1 => levelOnePicture,
        2 => levelTwoPicture,
        3 => levelThreePicture,
        _ => Chance.Pick([levelOnePicture, levelTwoPicture, levelThreePicture]),
    };

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, PetZ));

    // What a tap does is for the hotel to say.
    protected override void HandleTap() { }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsSwinging) ResetNeck();
    }
}
