namespace Client.Tests;

/// <summary>
/// There is one game a process, so <c>./test</c> runs the client's slow tests in further processes, one for each of these
/// values of the trait <see cref="Name"/>. A test without the trait runs with all other projects' tests.
/// </summary>
static class Lane
{
    public const string Name = "Lane";

    public const string Road = "Road";
    public const string Online = "Online";
    public const string Fights = "Fights";
}
