namespace Quillmark.AssetValidation;

public static class Utilities
{
    /// <summary>Asks everybody in the active scene, also those who sleep.</summary>
    /// <param name="invalidComponents">Takes in those that are not valid, in place of what it held.</param>
    public static bool IsActiveSceneValid(List<Component>? invalidComponents = null, bool shouldLogErrors = true)
    {
        invalidComponents ??= [];
        invalidComponents.Clear();
        foreach (var validatable in Scenes.Active.FindAll<IValidatable>(inactive: true))
        {
            if (validatable.IsValid(out string[] messages)) continue;
            invalidComponents.Add((Component)validatable);
            if (shouldLogErrors) Log.Error(FormatErrorMessage(validatable, messages));
        }
        return invalidComponents.Count == 0;
    }

    public static string FormatErrorMessage(object validatableObject, IReadOnlyList<string> errors)
    {
        if (errors.Count == 0) return "";
        string? name = validatableObject is Component component ? component.Name : validatableObject.ToString();
        return $"<b>{name}:{validatableObject.GetType().Name}</b> has {errors.Count} error(s):\n"
            + string.Concat(errors.Select(error => error + "\n"));
    }
}
