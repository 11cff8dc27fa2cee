using Halix;

namespace Pivra.Tests.Content;

public sealed class ProjectNameTests() : AppTest(AppResources.Load())
{
    [Theory]
    [InlineData("ABC", "ABC 1,ABC 2", "ABC 3")]
    [InlineData("ABC 4", "ABC 4", "ABC 1")]
    [InlineData("ABCDEFGHIJKL", "", "ABCDEFGHI 1")]
    [InlineData("ABCDEFGHIJ 3", "", "ABCDEFGHI 1")]
    [InlineData("ABCDEFGH😀", "", "ABCDEFGH 1")]
    [InlineData("ABCDEFGHI", "ABCDEFGHI 1,ABCDEFGHI 2,ABCDEFGHI 3,ABCDEFGHI 4,ABCDEFGHI 5,ABCDEFGHI 6,ABCDEFGHI 7,ABCDEFGHI 8,ABCDEFGHI 9", "ABCDEFGH 1")]
    public void A_unique_name_has_the_lowest_free_number_and_fits(string name, string used, string expected) =>
        Assert.Equal(expected, ProjectNameUtility.FindUniqueName(name, used.Split(',')));

    [Fact]
    public void Default_names_leave_room_for_a_number_and_are_used_up_before_one_comes_again()
    {
        var names = ProjectNameUtility.GetDefaultNameList();

        Assert.All(names, name => Assert.Matches(@"^\p{L}[\p{L} ]{1,8}$", name));
        Assert.Equal(names[0], ProjectNameUtility.TryGetUnusedProjectName(names.Skip(1)));
        Assert.Contains(ProjectNameUtility.TryGetUnusedProjectName(names), names);
    }
}
