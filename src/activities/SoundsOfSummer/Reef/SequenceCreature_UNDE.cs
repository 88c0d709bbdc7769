namespace Mobbi.SoundsOfSummer;

/// <summary>Singing sea creature with its own note.</summary>
public sealed class SequenceCreature_UNDE : Component
{
    public Highlight_UNDE highlight = null!;
    public SequenceManager_UNDE sequenceManager = null!;
    public MobbiTouchInput touchInput = null!;
    public string soundEffect = SFX.NoteName(KeyMode.pipes, key: 1, name: "C", variation: 1);

    /// <summary>Prefab of the sea creature's note icon for the progress row.</summary>
    public BreadcrumbItem_UNDE breadcrumbPrefab = null!;

    /// <summary>Swim-in movement of a sea creature that joins in a later level. Null for creatures that sing from the start.</summary>
    public CreatureMovement_UNDE? creatureMovement;

    public void HandlePressed(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        sequenceManager.Pressed(this);
        highlight.Highlight();
    }

    public void SetInteractable(bool value) => touchInput.SetInteractive(value);

    public void PlayCorrectSound() => Sound.Restart(soundEffect, Transform);

    public void PlayIncorrectSound() => Sound.Restart(SFX.sosu_sequence_wrong, Transform);
}
