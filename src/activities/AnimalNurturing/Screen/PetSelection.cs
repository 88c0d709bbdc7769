namespace Mobbi.AnimalNurturing;

/// <summary>A pet before the front door. A touch brings it into the house.</summary>
public sealed class PetSelection : AbstractTouchable
{
    public PetType petIndex;

    Tweener? leap;

    static AN_Pet Pet => SceneController_PETSMenu.Instance.pet;

    protected override void HandleTap() => Choose();

    protected override void HandleDragBegin(PointerEvent pointer) => Choose();

    protected override void HandleLongPressBegin() => Choose();

    void Choose()
    {
        if (Pet.petObject is not null || leap is { IsAlive: true }) return;
        Sound.PlayIfIdle(SFX.pets_clickselect_animal);
        leap = Transform.PunchScale(new(.25f), .3f, vibrato: 1, elasticity: .1f).WhenDone(() => Pet.SelectOption(petIndex));
    }
}
