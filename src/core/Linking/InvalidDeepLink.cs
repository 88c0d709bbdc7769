namespace Quillmark.Linking;

/// <summary>Returned for a deep link whose command is not registered. Only logs an error.</summary>
public sealed class InvalidDeepLink : DeepLink
{
    public override void Execute() => Log.Error("Invalid Deep Link - check logs for more details");
}
