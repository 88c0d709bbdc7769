namespace Mobbi.AnimalNurturing;

/// <summary>Pet in the garden in front of the house. The player chooses the pet by touching it.</summary>
public sealed class PetSelection : AbstractTouchable
{
    public PetType petIndex;

    /// <summary>Tween that plays when the player chooses the pet, or null.</summary>
    Tweener? reaction;

    static AN_Pet Pet => SceneController_PETSMenu.Instance.pet;

    protected override void HandleTap() => SelectPet();

    protected override void HandleDragBegin(PointerEvent pointer) => SelectPet();

    protected override void HandleLongPressBegin() => SelectPet();

    void SelectPet()
    {
        if (Pet.petObject is not null || reaction is { IsAlive: true }) return;
        Sound.PlayIfIdle(SFX.pets_clickselect_animal);
        reaction = Transform.PunchScale(new(.25f), seconds: .3f, vibrato: 1, elasticity: .1f).WhenDone(() => Pet.SelectOption(petIndex));
    }
}
