using System.Globalization;
using Quorvane.Bench;

// Prints one line a figure: "name: number". A name as argument measures only the scenes that begin with it.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is [StageScene.FirstFlight, var stage])
{
    StageScene.MeasureFirstFlight(int.Parse(stage));
    return 0;
}
var only = args.Length > 0 ? args[0] : "";
(string Name, Action Measure)[] scenes =
[
    ("bullets10000", () => BulletScene.Measure("bullets10000", 10_000)),
    ("bullets50000", () => BulletScene.Measure("bullets50000", 50_000)),
    ("explosions40", () => ExplosionScene.Measure("explosions40")),
    ("sprites10000", () => SpriteScene.Measure("sprites10000", 10_000)),
    ("stage", StageScene.Measure),
];

// These fly for minutes, so they run only when they are called by their whole name. What follows the name is theirs.
Dictionary<string, Func<Wishes, bool>> flights = new()
{
    ["career"] = CareerScene.Measure,
    ["campaign"] = CampaignScene.Measure,
    ["online"] = OnlineScene.Measure,
    ["sound"] = SoundScene.Measure,
};
if (flights.TryGetValue(only, out var fly))
    return fly(new Wishes(args[1..])) ? 0 : 1;
foreach (var (name, measure) in scenes)
    if (name.StartsWith(only, StringComparison.OrdinalIgnoreCase))
        measure();
return 0;
