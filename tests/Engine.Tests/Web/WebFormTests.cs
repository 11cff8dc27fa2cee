using System.Text;
using Engine.Web;

namespace Engine.Tests.Web;

public class WebFormTests
{
    [Fact]
    public void A_file_turns_the_form_into_parts()
    {
        var form = new WebForm();
        form.AddField("title", "a&b");
        Assert.Equal((WebForm.UrlEncoded, "title=a%26b"), (form.ContentType, Encoding.Latin1.GetString(form.Data)));

        form.AddBinaryData("file", [0xFF], "my\".png", "image/png");

        Assert.Equal(
            "--B\r\nContent-Disposition: form-data; name=\"title\"\r\nContent-Type: text/plain; charset=utf-8\r\n\r\na&b\r\n"
            + "--B\r\nContent-Disposition: form-data; name=\"file\"; filename=\"my%22.png\"\r\nContent-Type: image/png\r\n\r\n\u00FF\r\n--B--\r\n",
            Encoding.Latin1.GetString(form.Data).Replace(form.ContentType.Replace("multipart/form-data; boundary=", ""), "B"));
    }
}
