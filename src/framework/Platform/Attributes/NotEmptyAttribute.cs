namespace Mobbi;

/// <summary>Validates that a collection field is not empty.</summary>
public class NotEmptyAttribute() : ContainsAtLeastAttribute(1);
