namespace Mobbi.AnimalNurturing;

/// <summary>The one pet of the house. A tap strokes it; no finger carries it away.</summary>
public sealed class AN_Pet : AbstractTouchable
{
    /// <summary>One for each <see cref="PetType"/>, of which the chosen one wakes up.</summary>
    public SceneObject[] petPrefabs = [];

    /// <summary>None until the child has chosen.</summary>
    public SceneObject? petObject { get; private set; }

    public PetType petType { get; private set; }

    SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;

    /// <summary>Before its face, where food goes.</summary>
    public Vector3 MouthPosition => petObject!.Require(Joint.Head).PointToWorld(new(0, -.4f, 1));

    public void SelectOption(PetType chosen)
    {
        if (petObject is not null) return;
        petType = chosen;
        petObject = petPrefabs[(int)chosen];
        petObject.IsActive = true;
        Object.IsActive = true;
        Sound.PlayIfIdle(SFX.pets_hearts_get_one);
        Sound.PlayIfIdle(SoundFor("happy"));
        House.OpenHouse();
    }

    /// <summary>What it says, by the last word of the line.</summary>
    public string SoundFor(string line) => $"vo_pets_pet_{petType.ToString().ToLowerInvariant()}_{line}";

    protected override void HandleTap() => House.petting.Stroke();

    protected override void HandleDragBegin(PointerEvent pointer) => House.petting.Stroke();
}
