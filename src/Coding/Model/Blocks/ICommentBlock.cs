namespace Programming;

public interface ICommentBlock : IBlock
{
    /// <summary>Under which the comment's text is stored.</summary>
    string Identifier { get; set; }

    string CommentContent { get; set; }

    /// <summary>Changes the text, stores it and shows it.</summary>
    void SetComment(string comment);
}
