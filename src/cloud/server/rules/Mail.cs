namespace Velmora.Cloud.Server.Rules;

/// <summary>What players are told outside the game. Nobody carries a letter to its address: it waits in a folder for whoever runs the service.</summary>
static class Mail
{
    static readonly TimeSpan kept = TimeSpan.FromDays(1);

    public static void Write(Call call, string address, string text)
    {
        string folder = Path.Combine(Path.GetDirectoryName(Path.GetFullPath(call.Settings.File))!, call.Settings.MailFolder);
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute); // a code is as good as a password
        foreach (var old in new DirectoryInfo(folder).EnumerateFiles("*.txt").Where(f => DateTime.UtcNow - f.LastWriteTimeUtc > kept)) old.Delete();
        File.WriteAllText(Path.Combine(folder, $"{DateTime.Now:yyyy-MM-dd HH.mm.ss.fff}.txt"), $"To: {address}\n\n{text}\n");
        call.Log($"a letter to a player lies in {folder}");
    }
}
