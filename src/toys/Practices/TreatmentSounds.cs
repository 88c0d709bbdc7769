namespace Toybox.Toys.Practices;

/// <summary>Names of the sounds of a treatment. Null for no sound.</summary>
public sealed record TreatmentSounds
{
    /// <summary>Sound played when the player selects the treatment with a tap.</summary>
    public string? Tap { get; init; }

    /// <summary>Sound played when the player starts to drag the treatment.</summary>
    public string? Drag { get; init; }

    /// <summary>
    /// Sound played when the player picks up the treatment, by tap or by drag. Sets both <see cref="Tap"/> and <see cref="Drag"/>.
    /// </summary>
    public string PickUp
    {
        init
        {
            Tap = value;
            Drag = value;
        }
    }

    /// <summary>Sound played when the treatment is applied to the patient.</summary>
    public string? Apply { get; init; }

    /// <summary>Sound event raised when the player puts down the treatment. It stops the treatment's looping sound.</summary>
    public string? PutDown { get; init; }

    /// <summary>Returns the sound for picking up the treatment, by drag or by tap.</summary>
    public string? GetPickUpSound(bool isDragged) => isDragged ? Drag : Tap;
}
