namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a sea creature that sings its own note.</summary>
public sealed class SequenceCreature_UNDE : Component
{
    public Highlight_UNDE highlight = null!;
    public SequenceManager_UNDE sequenceManager = null!;
    public MobbiTouchInput touchInput = null!;
    public string soundEffect = SFX.NoteName(KeyMode.pipes, key: 1, name: "C", variation: 1);

    /// <summary>Prefab of the sea creature's icon in the progress row.</summary>
    public BreadcrumbItem_UNDE breadcrumbPrefab = null!;

    /// <summary>Component that moves a sea creature that joins later. Null for creatures that sing from the beginning.</summary>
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
