namespace Mobbi.FeelingGood;

/// <summary>
/// Number of a feeling in sound names, such as 2 in "feelings_faces_02". Similar feelings can share a sound, whose name then contains two
/// numbers.
/// </summary>
enum FeelingNumber
{
    Happy = 1, Sad, Laughing, Angry, Surprised, InLove, Scared, Sleeping, Tearful, Cool, Sick, Thoughtful, Silly, Hungry,
}
