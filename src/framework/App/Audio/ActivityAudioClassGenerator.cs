namespace Mobbi;

/// <summary>Input for a code generator that creates a class with the sound IDs of an activity. Has no effect at run time.</summary>
public sealed class ActivityAudioClassGenerator : Component
{
    public string activityNameSpace = "";

    public Transform? soundGroupsParent;
}
