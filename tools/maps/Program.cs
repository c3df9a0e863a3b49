using Velmora.Maps;

// Checks all maps, or those that are named. "draw FOLDER" before the names draws them instead.
string? folder = args is ["draw", var target, ..] ? target : null;
var scenes = folder == null ? args : args[2..];
int bad = 0;
foreach (string scene in scenes is [] ? MapFile.Scenes : scenes)
{
    var map = MapFile.Load(scene);
    if (folder != null)
    {
        string file = Path.Combine(Directory.CreateDirectory(folder).FullName, $"{scene}.svg");
        File.WriteAllText(file, MapPicture.Draw(map));
        Console.WriteLine(file);
        continue;
    }
    var faults = MapCheck.Run(map);
    Console.WriteLine($"{scene}: {(faults.Count == 0 ? "fine" : string.Join("\n  ", ["", .. faults]))}");
    if (faults.Count > 0) bad++;
}
return bad;
