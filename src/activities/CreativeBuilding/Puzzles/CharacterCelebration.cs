namespace Mobbi.CreativeBuilding;

/// <summary>Makes a finished brick model and the characters around it cheer.</summary>
public sealed class CharacterCelebration : Component
{
    /// <summary>Maximum horizontal distance from the finished model for a character to cheer, in units.</summary>
    const float SightDistance = 9;

    public FreeBuildController controller = null!;

    /// <summary>Characters on all open pages of the puzzle book.</summary>
    public List<Animal> characters = [];

    protected override void OnCreated() => controller.OnComplete += MakeCharactersCheer;

    void MakeCharactersCheer()
    {
        var blueprint = controller.CurrentBlueprint;
        After(.5f, () =>
            blueprint.Object.GetAllInChildren<ModelCelebration>().ForEach(static model => model.Cheer(model.Transform.Position)));
        foreach (var character in characters)
        {
            if (!character.IsAlive()) continue;
            float distance = MathF.Abs(character.Transform.Position.X - blueprint.Transform.Position.X);
            if (distance <= SightDistance) CheerAt(character, blueprint.Transform);
        }
    }

    /// <summary>Makes a character look at an object and cheer. Has no effect while the player is dragging the character.</summary>
    public static void CheerAt(Animal character, Transform target)
    {
        if (!character.IsAlive() || character.IsDragged) return;
        character.SetTemporaryObjectOfInterest(target, timeOut: 4, overrideCurrent: true);
        character.animator?.SetTrigger(character is Human ? "Celebrate" : "Happy");
    }

    protected override void OnDestroyed() => controller.OnComplete -= MakeCharactersCheer;
}
