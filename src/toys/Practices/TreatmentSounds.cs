namespace Toybox.Toys.Practices;

/// <summary>Names of the sounds of a treatment in a treatment game. Null means that there is no sound.</summary>
public sealed record TreatmentSounds
{
    /// <summary>Sound that is played when the player selects the treatment with a tap.</summary>
    public string? Tap { get; init; }

    /// <summary>Sound that is played when the player starts to drag the treatment.</summary>
    public string? Drag { get; init; }

    /// <summary>
    /// Sound that is played when the player picks up the treatment, by a tap or a drag. Sets <see cref="Tap"/> and <see cref="Drag"/>.
    /// </summary>
    public string PickUp
    {
        init
        {
            Tap = value;
            Drag = value;
        }
    }

    /// <summary>Sound that is played when the treatment is applied to the patient.</summary>
    public string? Apply { get; init; }

    /// <summary>Sound event that is raised when the player puts the treatment down. It stops the treatment's looping sound.</summary>
    public string? PutDown { get; init; }

    /// <summary>Returns the sound for the way in which the player picks up the treatment.</summary>
    public string? GetPickUpSound(bool isDragged) => isDragged ? Drag : Tap;
}
