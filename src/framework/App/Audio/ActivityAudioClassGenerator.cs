namespace Mobbi;

/// <summary>Settings for a code generator that creates a class of sound ID constants for an activity. Not used at run time.</summary>
public sealed class ActivityAudioClassGenerator : Component
{
    public string activityNameSpace = "";

    public Transform? soundGroupsParent;
}
