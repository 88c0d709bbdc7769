namespace Toybox.Toys.Practices;

/// <summary>Names of the sounds of a treatment in a treatment game. Null means that there is no sound.</summary>
public sealed record TreatmentSounds
{
    /// <summary>Sound when the player selects the treatment with a tap.</summary>
    public string? Tap { get; init; }

    /// <summary>Sound when the player starts to drag the treatment.</summary>
    public string? Drag { get; init; }

    /// <summary>Sound when the player picks up the treatment in either way. Sets <see cref="Tap"/> and <see cref="Drag"/>.</summary>
    public string PickUp
    {
        init
        {
            Tap = value;
            Drag = value;
        }
    }

    /// <summary>Sound when the treatment is applied to the patient.</summary>
    public string? Apply { get; init; }

    /// <summary>Sound event when the player puts the treatment down, which stops its looping sound.</summary>
    public string? PutDown { get; init; }

    /// <summary>Returns the sound for the way in which the player picks up the treatment.</summary>
    public string? GetPickUpSound(bool isDragged) => isDragged ? Drag : Tap;
}
