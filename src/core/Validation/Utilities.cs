namespace Quillmark.AssetValidation;

public static class Utilities
{
    /// <summary>Validates all <see cref="IValidatable"/> components in the active scene, including inactive ones.</summary>
    /// <param name="invalidComponents">Receives the invalid components. The list is cleared first.</param>
    public static bool IsActiveSceneValid(List<Component>? invalidComponents = null, bool shouldLogErrors = true)
    {
        invalidComponents ??= [];
        invalidComponents.Clear();
        foreach (var validatable in Scenes.Active.FindAll<IValidatable>(includeInactive: true))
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
