namespace Mobbi.HomeSweetHome.Tests;

public sealed class HomeSweetHomeTrials() : Trials(HomeSweetHomeSet.Register);
