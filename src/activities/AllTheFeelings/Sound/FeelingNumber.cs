namespace Mobbi.FeelingGood;

/// <summary>
/// Feeling as numbered in the names of the sounds, such as "feelings_faces_02". Similar feelings can share a sound, whose name then has
/// two numbers.
/// </summary>
enum FeelingNumber
{
    Happy = 1, Sad, Laughing, Angry, Surprised, InLove, Scared, Sleeping, Tearful, Cool, Sick, Thoughtful, Silly, Hungry,
}
