/*
 * Lists the stops or leads the tour; exits with 0 on success, 1 on failed stops or a platform
 * error, 2 on unreadable options.
 */
using Tour;

if (args is ["--list"])
{
    foreach (var stop in Stop.FindAll())
        Console.WriteLine(stop.Name);
    return 0;
}

if (TourOptions.Read(args) is not { } options)
{
    Console.Error.WriteLine(TourOptions.Usage);
    return 2;
}

try
{
    using var window = GameWindow.Open(new() { Title = nameof(Tour), Offscreen = true });
    return new Guide(options).Lead() ? 0 : 1;
}
catch (PlatformException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
