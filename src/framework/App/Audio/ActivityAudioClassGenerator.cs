namespace Mobbi;

/// <summary>Says from which sound groups the names in a play set's audio class are taken. It does nothing while the app runs.</summary>
public sealed class ActivityAudioClassGenerator : Component
{
    public string activityNameSpace = "";

    public Transform? soundGroupsParent;
}
