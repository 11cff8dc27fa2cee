using System.Globalization;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;
using StandIns.Services.Social;

namespace StandIns.Services.Sync;

/// <summary>The users' projects. One may change only one's own, and read besides only what a friend has shared.</summary>
internal sealed class CodeProjectService(ServiceServer server, AccountBook accounts)
{
    private const string Code = Hosts.CodeProjects + "api/v1/code/";
    private const int LargestArchive = 786_432;

    public void Serve()
    {
        server.On("GET", Code + "list", request => Data(Readable(request, own: true).Select(project => project.Listed())));
        server.On("GET", Code + "shared-with-me", request => Data(Readable(request, own: false).Select(project => project.Listed())));
        server.On("GET", Code + "batch-download", request => Data(request.Parameter("projects").Split(',').Select(id => Download(request, id)).ToList()));
        server.On("GET", Code + "{id}/download", request => Data(Download(request, request.Step("id"))));
        server.On("GET", Code + "{id}/shared-with", SharedWith);
        server.On("POST", Code + "upload", request => Change(request, (all, user) => Store(all, user, request.Json<Upload>())));
        server.On("POST", Code + "batch-upload", request => Change(request, (all, user) =>
            request.Json<Batch>() is ({ } projects, var experience)
                ? projects.ConvertAll(upload => Store(all, user, upload with { Experience = experience }))
                : throw new Refusal(400, "The projects are missing.")));
        server.On("POST", Code + "{id}/permissions", request => Change(request, (all, user) => Permit(Own(all, user, request.Step("id")), request.Json<Permissions>())));
        server.On("DELETE", Code + "{id}", request => Change(request, (all, user) => all.Remove(Own(all, user, request.Step("id")))));
    }

    private static WebAnswer Data(object data) => Answers.Json(new { data });

    /// <summary>Another's project is refused like one that doesn't exist.</summary>
    private static CodeProject Own(CodeProjects all, string user, string id) =>
        all.Find(project => project.Id == id && project.Owner == user) ?? throw new Refusal(404, "no_such_project");

    private WebAnswer Change(ServiceRequest request, Func<CodeProjects, string, object> change)
    {
        var user = server.UserOf(request).Id;
        return Data(server.State.Change((CodeProjects all) => change(all, user)));
    }

    private List<CodeProject> Readable(ServiceRequest request, bool own)
    {
        var (user, experience, friendships) = (server.UserOf(request).Id, request.Parameter("experience"), server.State.Read<Friendships>());
        return server.State.Read<CodeProjects>().FindAll(project =>
            project.Experience == experience && (own ? project.Owner == user : project.SharedWith.Contains(user) && friendships.AreFriends(user, project.Owner)));
    }

    private object Download(ServiceRequest request, string id) =>
        Readable(request, own: true).Concat(Readable(request, own: false)).FirstOrDefault(project => project.Id == id)?.Downloaded() ?? throw new Refusal(404, "no_such_project");

    private object Store(CodeProjects all, string user, Upload upload)
    {
        if (upload is not { File: { Length: > 0 } archive, Experience: { } experience })
            throw new Refusal(400, "An upload needs a file and an experience.");
        if (archive.Length > LargestArchive)
            throw new Refusal(413, "too_large");

        var now = (server.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        if (upload.ProjectCodeId is null)
            all.Add(new CodeProject(Guid.NewGuid().ToString(), user, experience, upload.AppGeneratedId ?? throw new Refusal(400, "A new project needs an appGeneratedId."), now));

        var project = upload.ProjectCodeId is { } id ? Own(all, user, id) : all[^1];
        (project.Archive, project.Name, project.BuildName) = (archive, upload.ProjectName, upload.BuildName);
        (project.Category, project.FileName) = (upload.Category ?? project.Category, upload.OriginalFileName ?? project.FileName);

        // Clients compare whole seconds, so each edition is at least one later than the last.
        project.UpdatedAt = Math.Max(now, Math.Floor(project.UpdatedAt) + 1);
        return project.Listed();
    }

    private object Permit(CodeProject project, Permissions change)
    {
        var friendships = server.State.Read<Friendships>();
        var added = (change.AddFriends ?? []).Where(other => friendships.AreFriends(project.Owner, other));
        project.SharedWith = [.. project.SharedWith.Union(added).Except(change.RemoveFriends ?? [])];
        return project.Listed();
    }

    private WebAnswer SharedWith(ServiceRequest request)
    {
        var project = Own(server.State.Read<CodeProjects>(), server.UserOf(request).Id, request.Step("id"));
        var size = int.TryParse(request.Parameter("size"), CultureInfo.InvariantCulture, out var asked) && asked > 0 ? asked : throw new Refusal(400, "The size is no count.");
        var rest = project.SharedWith[(project.SharedWith.IndexOf(request.Query["lastKey"] ?? "") + 1)..];
        return Answers.Json(new
        {
            data = rest.Take(size).Select(id => new { status = "Accepted", displayName = accounts.Find(id)?.Name, userId = id }),
            nextKey = rest.Count > size ? rest[size - 1] : null,
        });
    }

    private sealed record Upload(
        string? OriginalFileName, byte[]? File, string? ProjectName, string? BuildName, string? Category, string? AppGeneratedId, string? ProjectCodeId, string? Experience);

    private sealed record Batch(List<Upload>? Projects, string? Experience);

    private sealed record Permissions(string[]? AddFriends, string[]? RemoveFriends);

    private sealed class CodeProjects : List<CodeProject>;
}
